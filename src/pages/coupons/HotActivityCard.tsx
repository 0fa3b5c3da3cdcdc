/*
 * Draws one activity as a card that can be tapped as a whole: its name, three captioned facts
 * beside an icon, and a foot with the price and a state tag. The facts come from a table of
 * captions and fields, the tag's colours from a table of states. Missing data shortens the card
 * rather than breaking it, since absent texts become empty and an unlisted state gets no tag.
 */
import TicketPercent from 'lucide-react-native/icons/ticket-percent';
import { View } from 'react-native';
import { own } from '../../config/own';
import { dateformat } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';
import { Amount, Card } from '../common/views';
import type { Activity } from './activity';

/**
 * Keyed by the record's `state`. The undefined in the type makes readers handle a state that is
 * not listed. `doing` and `tostart` are outlined on white, while `success` is filled in its border
 * colour.
 */
const stateTags: Record<string, { color: string; borderColor: string; backgroundColor: string } | undefined> = {
  doing: { color: '#50B056', borderColor: '#50B056', backgroundColor: colors.white },
  success: { color: colors.textSecondary, borderColor: colors.divider, backgroundColor: colors.divider },
  tostart: { color: '#FBC02D', borderColor: '#FBC02D', backgroundColor: colors.white },
};

/**
 * The order here is the order on the card. `as const` keeps the field names literal, without which
 * `data[field]` would not type-check.
 */
const lines = [
  ['开始时间：', 'start_date'],
  ['结束时间：', 'end_date'],
  ['活动限制：', 'summary'],
] as const;

export function HotActivityCard({ activity: { data }, onClick }: { activity: Activity; onClick: () => void }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // The text needs `color` and the box needs the rest, so they are split here. For an unlisted
  // state the empty object leaves `color` undefined, and that alone decides below that no tag is
  // drawn.
  const { color, ...tag } = own(stateTags, data.state) ?? {};
  // An undefined price is kept apart from a price of nothing. 1990 shows the amount, 0 and null
  // show 免费, and undefined shows neither, because `Number(undefined)` is NaN and fails the test
  // for more than 0.
  const free = data.price === undefined ? null : <ZorbelcText style={styles.free}>{t('免费')}</ZorbelcText>;
  return (
    <Card onClick={onClick}>
      <ZorbelcText style={styles.name} numberOfLines={1}>
        {t(data.name ?? '')}
      </ZorbelcText>
      <View style={styles.facts}>
        <View style={styles.marker}>
          <TicketPercent size={pm(24)} color={colors.red} strokeWidth={1.7} />
        </View>
        <View style={styles.wide}>
          {lines.map(([caption, field]) => (
            <ZorbelcText key={field} style={styles.line} numberOfLines={1}>
              {t(caption)}
              {dateformat(data[field] ?? '', 'datetime')}
            </ZorbelcText>
          ))}
        </View>
      </View>
      <View style={styles.foot}>
        <View style={styles.wide}>
          {Number(data.price) > 0 ? <Amount value={data.price} color={colors.red} /> : free}
        </View>
        {color ? (
          <View style={[styles.tag, tag]}>
            <ZorbelcText style={font.caption(pm, color)} numberOfLines={1}>
              {t(data._state_display ?? '')}
            </ZorbelcText>
          </View>
        ) : null}
      </View>
    </Card>
  );
}

/**
 * The tag has no colours of its own here, as they are merged in from `stateTags`; its radius of 12
 * is half its height of 24, which rounds the ends fully. In the foot, `wide` takes the free space
 * and so pushes the tag to the right edge.
 */
const stylesFor = makeStyles((pm) => ({
  name: font.largeBold(pm),
  facts: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.md), marginVertical: pm(gap.sm) },
  marker: {
    width: pm(46),
    height: pm(46),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pm(radius.card),
    backgroundColor: colors.redTint,
  },
  wide: { flex: 1 },
  line: font.caption(pm, colors.textMuted),
  foot: { flexDirection: 'row', alignItems: 'center' },
  free: font.largeBold(pm, colors.red),
  tag: {
    minWidth: pm(60),
    height: pm(24),
    paddingHorizontal: pm(gap.sm),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pm(12),
    borderWidth: 1,
  },
}));
