import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { pm } from '../../runtime/filters';

interface Icon {
  background: string;
  color: string;
  size: number;
  /** Outlines on a field of 24 by 24. */
  lines?: string;
  shapes?: string;
}

const onWhite = { background: '#fff', color: '#444', size: 20 };
const onColor = { color: '#fff', size: 24 };

const icons: Record<string, Icon | undefined> = {
  wechat: {
    ...onColor,
    background: '#07c160',
    shapes:
      'M9.2 4C5 4 1.8 6.7 1.8 10.1c0 1.9 1 3.5 2.6 4.6l-.7 2.2 2.6-1.3c.9.2 1.7.4 2.7.4-.2-.6-.2-1.1-.2-1.7 0-3.2 3-5.8 6.8-5.8h.6C15.6 5.8 12.7 4 9.2 4Zm-2.5 3.1a1 1 0 1 1 0 2 1 1 0 0 1 0-2Zm5 0a1 1 0 1 1 0 2 1 1 0 0 1 0-2ZM22.2 14.2c0-2.8-2.7-5-6-5s-6 2.2-6 5 2.7 5 6 5c.7 0 1.4-.1 2.1-.3l2.1 1.1-.6-1.8c1.5-.9 2.4-2.4 2.4-4Zm-8-1.9a.8.8 0 1 1 0 1.6.8.8 0 0 1 0-1.6Zm4 0a.8.8 0 1 1 0 1.6.8.8 0 0 1 0-1.6Z',
  },
  moments: {
    ...onColor,
    background: '#67ce25',
    lines:
      'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18ZM12 3v9.5M20.6 9.3l-8.6 3.2M17.4 19.2 12 12.5M6.6 19.2 12 12.5M3.4 9.3l8.6 3.2',
  },
  favorites: {
    ...onColor,
    background: '#3db2ef',
    lines: 'm12 2.8 8 4.5v9.4l-8 4.5-8-4.5V7.3l8-4.5ZM4 7.3l8 4.7 8-4.7M12 12v9.2',
  },
  copylink: {
    ...onWhite,
    lines:
      'M10 14a4.5 4.5 0 0 0 6.6.4l3-3a4.5 4.5 0 0 0-6.4-6.4l-1.6 1.6M14 10a4.5 4.5 0 0 0-6.6-.4l-3 3a4.5 4.5 0 0 0 6.4 6.4l1.6-1.6',
  },
  browser: {
    ...onWhite,
    lines:
      'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18ZM3 12h18M12 3c2.5 2.5 3.8 5.5 3.8 9s-1.3 6.5-3.8 9c-2.5-2.5-3.8-5.5-3.8-9S9.5 5.5 12 3Z',
  },
  album: {
    ...onWhite,
    lines:
      'M5 4h14a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2ZM3.5 17l5-5 4 4 2.5-2.5 5.5 5M16 8.2v.1',
  },
  more: { ...onWhite, lines: 'M5 12h.01M12 12h.01M19 12h.01' },
};

/** The white circle alone stands for an item that the app knows no picture for. */
export function ShareIcon({ type }: { type: string }) {
  const icon = Object.hasOwn(icons, type) ? icons[type] : undefined;
  const size = icon ? pm(icon.size) : 0;
  return (
    <View style={[styles.circle, { backgroundColor: icon?.background ?? '#fff' }]}>
      {icon && (
        <Svg width={size} height={size} viewBox="0 0 24 24">
          {icon.shapes && <Path d={icon.shapes} fill={icon.color} fillRule="evenodd" />}
          {icon.lines && (
            <Path
              d={icon.lines}
              fill="none"
              stroke={icon.color}
              strokeWidth={type === 'more' ? 3 : 1.7}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          )}
        </Svg>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: pm(40),
    height: pm(40),
    borderRadius: pm(20),
    marginBottom: pm(5),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
