/*
 * Shows the time left for an unpaid order, between two captions, or nothing at all. The choice is
 * made against the `now` passed in, while the ticking is left to `Countdown`, so reaching zero
 * does not by itself remove the line.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText } from '../../../runtime/views';
import { Countdown } from '../../../widgets/Countdown';
import type { PayableData } from './orderRecords';

/** The time left to pay. It shows if there was any at `now`, and then stays at zero. */
export function PayCountdown({ order: { state, pay_end_date }, now }: { order: PayableData; now: string | null }) {
  const { pm, t } = usePage();
  const { line, text, row, digits, unit } = stylesFor(pm);
  // The two times are compared as text, which is right only if both have the same zero-padded
  // format: "09:05" sorts before "10:00", but "9:05" would sort after it. Equal times count as
  // expired, and a missing `now` hides the line too.
  if (state !== 'topay' || !pay_end_date || !now || pay_end_date <= now) return null;
  return (
    <View style={line}>
      <ZorbelcText style={text}>{t('还剩')}</ZorbelcText>
      <Countdown
        date={pay_end_date}
        containerStyle={row}
        {...{ daySurfix: t('天'), hourSurfix: t('时'), minuteSurfix: t('分'), secondSurfix: t('秒') }}
        {...{ dayStyle: digits, hourStyle: digits, minuteStyle: digits, secondStyle: digits }}
        {...{ daySurfixStyle: unit, hourSurfixStyle: unit, minuteSurfixStyle: unit, secondSurfixStyle: unit }}
      />
      <ZorbelcText style={text}>{t('订单自动取消')}</ZorbelcText>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignItems: 'center',
    gap: pm(3),
    paddingTop: pm(gap.xs),
  },
  text: font.caption(pm, colors.textSecondary),
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(2) },
  digits: {
    ...font.tiny(pm, colors.white),
    minWidth: pm(17),
    borderRadius: pm(3),
    overflow: 'hidden',
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
    backgroundColor: colors.accent,
  },
  unit: font.caption(pm, colors.accent),
}));
