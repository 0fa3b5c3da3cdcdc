import { View } from 'react-native';
import { ZorbelcView } from '../runtime/views';
import type { WidgetEvents } from './base/widgetEvents';
import { widgetStyles } from './base/widgetStyles';

interface TrackColors {
  bgColor?: string;
  activeBgColor?: string;
}

interface SwitchTrackProps extends TrackColors {
  isOn: boolean;
  knob: { size: number; top: number };
  label?: string;
  onToggle: (isOn: boolean) => void;
}

/** The knob moves when the host passes the new value. */
export function SwitchTrack({
  isOn,
  bgColor = '#ccc',
  activeBgColor = '#ff6600',
  knob,
  label,
  onToggle,
}: SwitchTrackProps) {
  const { styles, pm } = useStyles();
  const size = pm(knob.size);
  return (
    <ZorbelcView
      accessibilityRole="switch"
      accessibilityLabel={label}
      aria-checked={isOn}
      style={styles.touchArea}
      onClick={() => onToggle(!isOn)}
    >
      <View style={[styles.track, { backgroundColor: isOn ? activeBgColor : bgColor }]}>
        <View style={[styles.knob, { width: size, height: size, top: pm(knob.top), left: pm(isOn ? 21 : 1) }]} />
      </View>
    </ZorbelcView>
  );
}

export interface ToggleSwitchProps extends TrackColors, WidgetEvents<boolean, ToggleSwitchProps> {
  value?: unknown;
}

export function ToggleSwitch(props: ToggleSwitchProps) {
  return (
    <SwitchTrack
      bgColor={props.bgColor}
      activeBgColor={props.activeBgColor}
      isOn={Boolean(props.value)}
      knob={{ size: 16, top: 2 }}
      onToggle={(isOn) => props.onChange?.(isOn, props)}
    />
  );
}

const useStyles = widgetStyles((pm) => ({
  // Higher than the track, for thumbs, without taking more room.
  touchArea: { width: pm(40), paddingVertical: pm(8), marginVertical: -pm(8) },
  track: { width: pm(40), height: pm(20), borderRadius: pm(20) },
  knob: { position: 'absolute', borderRadius: pm(18), backgroundColor: '#fff' },
}));
