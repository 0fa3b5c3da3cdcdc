/*
 * Lists the texts that lack a translation, sorted and numbered from 1.
 */
import { ScrollView } from 'react-native';
import { getMissTexts } from '../../net/translations';
import { colors } from '../../runtime/looks';
import { CopiedText } from './CopiedText';

export function ZconsoleCtrans() {
  const texts = getMissTexts().sort();
  // Passed to each row, so a long press on a single text copies the whole list.
  const all = texts.join('\n');
  return (
    <ScrollView>
      <CopiedText text="下面显示了全部未翻译的文本，长按可复制全部文本" color={colors.textSecondary} copied={all} />
      {texts.map((text, index) => (
        <CopiedText key={text} text={`${index + 1}: ${text}`} copied={all} />
      ))}
    </ScrollView>
  );
}
