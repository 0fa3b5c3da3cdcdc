/*
 * Shows a titled card with one small muted text; the text is translated here, the title is handed
 * to Card as given.
 */
import { colors, font } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';
import { Card } from '../common/views';

export function NoteCard({ title, text }: { title: string; text: string }) {
  const { pm, t } = usePage();
  return (
    <Card title={title} titleSize={13}>
      <ZorbelcText style={font.caption(pm, colors.textMuted)}>{t(text)}</ZorbelcText>
    </Card>
  );
}
