/*
 * Draws member levels as a table, with a heading row and then one row for each level. The caller
 * picks the columns by key, and a shared map gives each key its heading and a function that turns
 * a level into text. Scaling and translation come from the page context, not from props. A
 * benefits cell hands its list to the store's viewRight, which shows the summaries in a modal.
 */
import { View } from 'react-native';
import type { Translate } from '../../net/translations';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { phrase } from '../../runtime/phrase';
import { ZorbelcView } from '../../runtime/views';
import { Line } from '../common/views';
import { minPrice, productsOf, rankOf, type Level } from './cardRecords';
import type { CardsProps } from './cards.store';

const benefitsOf = ({ data }: Level) => data.member_benefit_uuids__manytomany;

const columns = {
  vip: { heading: '等级', text: ({ data }) => rankOf('VIP', data) },
  svip: { heading: '等级', text: ({ data }) => rankOf('SVIP', data) },
  name: { heading: '等级', text: ({ data }) => data.name },
  growth: { heading: '所需成长值', text: ({ data }) => String(data.min_growth ?? '') },
  benefits: {
    heading: '尊享特权',
    // A null or missing list yields no text, while an empty array is truthy and so still gives a
    // count of 0.
    text: (level, t) => benefitsOf(level) && phrase(t, '${t1} 项权益', benefitsOf(level)?.length),
  },
  price: { heading: '价格', text: (level, t) => minPrice(productsOf(level), t) },
} satisfies Record<string, { heading: string; text: (level: Level, t: Translate) => string | null | undefined }>;

interface Props extends Pick<CardsProps, 'state' | 'on'> {
  /** The first takes a third of the width, and the others share the rest. */
  shows: (keyof typeof columns)[];
}

/** The levels of the page's kind; a level's count of benefits lists them. */
export function LevelTable({ state: { member_levels }, on, shows }: Props) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // Three columns get flex 1, 1 and 1; two get 1 and 2, so the first keeps its third either way. A
  // single column takes the first branch and never divides by zero.
  const share = (index: number) => ({ flex: index === 0 ? 1 : 2 / (shows.length - 1) });
  // Stays below usePage, because a hook must run on each render whether or not there are levels.
  if (member_levels.length === 0) return null;
  return (
    <View style={styles.panel}>
      <View style={styles.row}>
        {shows.map((name, index) => (
          <View key={name} style={[styles.cell, share(index)]}>
            <Line text={columns[name].heading} style={styles.heading} />
          </View>
        ))}
      </View>
      {member_levels.map((level) => (
        <View key={level.id} style={[styles.row, styles.lined]}>
          {shows.map((name, index) => {
            // False outside the benefits column, so those cells get no handler and no link colour.
            // In that column it is the list itself, sent along as the event's data.
            const eventData = name === 'benefits' && benefitsOf(level);
            return (
              <ZorbelcView
                key={name}
                viewStyle={[styles.cell, share(index)]}
                onClick={eventData ? on('View21:onClick:viewRight:', { eventData }) : undefined}
              >
                <Line lines={2} text={columns[name].text(level, t)} style={eventData ? styles.link : styles.text} />
              </ZorbelcView>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  panel: {
    marginTop: pm(gap.md),
    marginHorizontal: pm(gap.xl),
    padding: pm(gap.xs),
    borderRadius: pm(radius.card),
    backgroundColor: colors.accentTint,
  },
  row: { flexDirection: 'row', minHeight: pm(38), paddingVertical: pm(gap.xs) },
  lined: { borderTopWidth: 1, borderTopColor: colors.white },
  cell: { alignItems: 'center', justifyContent: 'center' },
  heading: font.smallBold(pm),
  text: { ...font.small(pm, colors.textStrong), textAlign: 'center' },
  link: font.small(pm, colors.accent),
}));
