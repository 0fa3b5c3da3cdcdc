/*
 * Wraps the common `Card` with the settings of a full-width band, and builds the optional link
 * text with its chevron for the card's `after`.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { View } from 'react-native';
import { colors, font, gap } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Card, Line } from '../common/views';
import type { CardProps } from '../common/views/Card';

/** A band across the page, with the look of a link beside its heading. */
export function Section({ link, ...card }: CardProps & { link?: string }) {
  const { pm } = usePage();
  const after = link && (
    <View style={{ flexDirection: 'row', alignItems: 'center' }}>
      <Line text={link} style={font.caption(pm, colors.textMuted)} />
      <ChevronRight size={pm(13)} color={colors.textMuted} />
    </View>
  );
  // `card` is spread last, so a caller can override these defaults: `top={0}` replaces `gap.sm`
  // for a first section.
  return <Card margin={0} top={gap.sm} padding={16} titleGap={gap.md} after={after} {...card} />;
}
