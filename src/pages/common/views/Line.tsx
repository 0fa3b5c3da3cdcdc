import type { StyleProp, TextStyle } from 'react-native';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText } from '../../../runtime/views';

interface LineProps {
  text?: string | null;
  /** The most lines that it takes. */
  lines?: number;
  style?: StyleProp<TextStyle>;
}

/** A text, translated, and cut where its line ends. */
export function Line({ text, lines = 1, style }: LineProps) {
  const { t } = usePage();
  return (
    <ZorbelcText numberOfLines={lines} style={style}>
      {t(text ?? '')}
    </ZorbelcText>
  );
}
