/*
 * Shows a text in a titled card, translating the text itself, so callers pass the source wording
 * and not a translated one.
 */
import { colors, font } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';
import { Card } from '../common/views';

/** An explanation under its title. */
export function NoteCard({ title, text }: { title: string; text: string }) {
  const { pm, t } = usePage();
  return (
    <Card title={title}>
      <ZorbelcText style={font.small(pm, colors.textMuted)}>{t(text)}</ZorbelcText>
    </Card>
  );
}
