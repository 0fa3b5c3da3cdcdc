import { StyleSheet, Text } from 'react-native';
import { colors } from '../../runtime/looks';
import { handleCopy } from './format';

interface CopiedTextProps {
  text: string;
  color?: string;
  /** What a long press copies, if not the text itself. */
  copied?: string;
}

/** A text that a long press copies. */
export const CopiedText = ({ text, color = colors.textStrong, copied = text }: CopiedTextProps) => (
  <Text style={[styles.text, { color }]} onLongPress={() => void handleCopy(copied)}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  text: { paddingHorizontal: 10, paddingVertical: 6, fontSize: 12, lineHeight: 17 },
});
