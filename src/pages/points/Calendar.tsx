/*
 * Draws the month calendar of the check-in page: a strip with the month and two arrows, the
 * weekday names, and rows of day cells. The weeks and the title are taken as they stand in the
 * store's state; no dates are worked out here. An arrow only fires a store action, and the new
 * month shows once the state has changed.
 */
import { View } from 'react-native';
import { own } from '../../config/own';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { LinearGradientView, ZorbelcText } from '../../runtime/views';
import { Button, Line } from '../common/views';
import type { CheckInProps, DayCell } from './checkIn.store';

/** Looked up with their "周", as "日" alone is any day; Chinese shows them without it. */
const weeksTitle = ['周一', '周二', '周三', '周四', '周五', '周六', '周日'];
const FRAME = ['#FC9356', '#FF575F'] as const;

/**
 * Shared by two remarks, so that a signed day and today carry the same badge.
 */
const onRed = { color: colors.white, backgroundColor: colors.red };
/**
 * Keyed by the remark text the cell carries, which is also the text shown on the badge. Rewording
 * a remark at its source means changing the key here too.
 */
const badges: Record<string, { color: string; backgroundColor: string } | undefined> = {
  已签: onRed,
  今天: onRed,
  补签: { color: colors.textSoft, backgroundColor: '#ffeb3b' },
  已领: { color: colors.white, backgroundColor: colors.accent },
};

/**
 * `remark` defaults to an empty text because weeks may hold cells without one, and the lookup and
 * the badge both need a string.
 */
function Day({ day, isCurrent, isCheckin, isReward, remark = '' }: DayCell) {
  const styles = stylesFor(usePage().pm);
  // Only a checked-in day with `isCurrent` set gets a ring: red if it also has a reward, accent
  // otherwise. In the other cases this is a falsy value and not a colour, hence the tests on
  // `ring` below.
  const ring = isCurrent && isCheckin && (isReward ? colors.red : colors.accent);
  // The number takes the ring's colour if there is one. A current day without a check-in is
  // strong, and a day that is not current is greyed even if it was checked in.
  const color = ring || (isCurrent ? colors.textStrong : colors.disabled);
  // A remark without a row in `badges` leaves the cell without a badge.
  const badge = own(badges, remark);
  return (
    <View style={styles.cell}>
      <View style={[styles.ring, ring ? { borderColor: ring } : null]}>
        <ZorbelcText style={[styles.day, { color }]}>{day}</ZorbelcText>
      </View>
      {badge && <Line text={remark} style={[styles.badge, badge]} />}
    </View>
  );
}

/**
 * The weekday names are translated first and stripped of "周" afterwards: an untranslated "周一"
 * shows as "一", while a translation lacking that character stays whole. A row whose `week` is
 * absent is drawn empty.
 */
export function Calendar({ state, on }: Pick<CheckInProps, 'state' | 'on'>) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const arrow = { kind: 'text', size: 'small', color: colors.white } as const;
  return (
    <LinearGradientView colors={FRAME} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.frame}>
      <View style={styles.strip}>
        <Button {...arrow} caption="上个月" onClick={on('View84:onClick:gotoPrev:')} />
        <Line text={state.monthTitle} style={styles.month} />
        <Button {...arrow} caption="下个月" onClick={on('View85:onClick:gotoNext:')} />
      </View>
      <View style={styles.panel}>
        <View style={[styles.week, styles.names]}>
          {weeksTitle.map((name) => (
            <Line key={name} text={t(name).replace('周', '')} style={styles.name} />
          ))}
        </View>
        {state.weeks.map(({ index, week }) => (
          <View key={index} style={styles.week}>
            {week?.map((cell) => (
              <Day key={cell.index} {...cell} />
            ))}
          </View>
        ))}
      </View>
    </LinearGradientView>
  );
}

/**
 * Names and cells share the width of 40, which keeps the columns aligned. Five rows of 38 and the
 * names' 32 take up 222 of the panel's 232, before the small gaps; being a minimum, it lets a
 * sixth row extend the panel. The negative top margin pulls the frame over whatever stands above
 * it. The ring's transparent border keeps the number in place whether or not a ring is shown.
 */
const stylesFor = makeStyles((pm) => ({
  frame: { marginHorizontal: pm(gap.md), marginTop: -pm(gap.xxl), padding: pm(gap.xs), borderRadius: pm(radius.card) },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: pm(40),
    paddingHorizontal: pm(gap.md),
  },
  month: font.title(pm, colors.white),
  // As high as five weeks from the start, so that nothing jumps when they arrive.
  panel: {
    minHeight: pm(232),
    alignItems: 'center',
    paddingBottom: pm(gap.xs),
    borderRadius: pm(7),
    backgroundColor: colors.white,
  },
  week: { flexDirection: 'row' },
  names: {
    height: pm(32),
    alignItems: 'center',
    marginBottom: pm(gap.xs),
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  name: { ...font.small(pm, colors.textMuted), width: pm(40), textAlign: 'center' },
  cell: { width: pm(40), height: pm(38), alignItems: 'center', justifyContent: 'center' },
  ring: {
    width: pm(30),
    height: pm(30),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pm(15),
    borderWidth: 1,
    borderColor: 'transparent',
  },
  day: font.body(pm),
  badge: {
    position: 'absolute',
    top: -pm(3),
    right: -pm(2),
    paddingHorizontal: pm(2),
    borderRadius: pm(7),
    borderBottomLeftRadius: 0,
    overflow: 'hidden',
    fontSize: pm(8),
    lineHeight: pm(14),
  },
}));
