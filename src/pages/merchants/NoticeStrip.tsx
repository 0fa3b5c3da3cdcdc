import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';

interface Props {
  value?: string;
  valueStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Three copies of a notice that stand still; the page's styles decide how much of them shows. */
export function NoticeStrip({ value, valueStyle, containerStyle }: Props) {
  return (
    <ZorbelcView style={containerStyle}>
      <ZorbelcView>
        {[0, 1, 2].map((copy) => (
          <ZorbelcText key={copy} numberOfLines={1} aria-hidden={copy > 0} style={valueStyle}>
            {value}
          </ZorbelcText>
        ))}
      </ZorbelcView>
    </ZorbelcView>
  );
}
