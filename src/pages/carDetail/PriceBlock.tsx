/*
 * Shows the price of a car in two cards, one for paying in full with any promotion, one for an
 * instalment plan that the buyer can adjust. The plan is not worked out here: a tap on a chip
 * dispatches the option's key and kind to the store, and the new amounts come back through the
 * props. Both cards take a monthly price of the number 0 as the sign that nothing is worked out
 * yet, and Amount then holds the line with a blank. The car must be loaded before either card
 * renders.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { priceformat } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { phrase } from '../../runtime/phrase';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { carPrice } from '../common/cars/price';
import type { CarDetailProps } from './carDetail.store';
import type { PlanOption } from './pricePlan';

const ASK_GREEN = '#00a651';
const SAVING_RED = '#ff4d4f';

interface AmountProps {
  amount: string;
  style: object;
}

/** An amount with its unit. Until the price is known its place stays free. */
function Amount({ isKnown, amount, style }: AmountProps & { isKnown: boolean }) {
  return (
    <ZorbelcText allowFontScaling style={style} numberOfLines={1}>
      {isKnown ? amount : ' '}
    </ZorbelcText>
  );
}

/**
 * Takes the large price from the promotion while one applies and from the car otherwise. The box
 * with the list price and the reduction appears only with a promotion.
 */
function FullPrice({ state, t, pm }: CarDetailProps) {
  const styles = stylesFor(pm);
  const { isPromo, carPromo, carData } = state;
  // The promotion can be null, so it is read with optional chaining here and below, even in the
  // rows that are built but not shown without one.
  const price = isPromo ? carPromo?.price : carData!.data.price;
  // A missing or non-numeric price counts as 0 here, which keeps NaN off the screen. A list price
  // of 60000 and a promotion price of 50000 give a saving of 10000.
  const saving = (Number(carPromo?.car_price) || 0) - (Number(carPromo?.price) || 0);
  // Without a list price the subtraction would turn negative, as in 0 - 50000 = -50000, so the
  // reduction is given as 0 in that case.
  const rows = [
    { caption: '车价', amount: carPrice(carPromo?.car_price, t), color: colors.textMuted },
    {
      caption: '活动直减',
      amount: phrase(t, '¥ ${t1}元', priceformat(carPromo?.car_price ? saving : 0, 'float')),
      color: SAVING_RED,
    },
  ];
  // Only the large price waits for the plan. The promotion rows are always passed as known, since
  // the box around them exists only once a promotion has been found.
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <ZorbelcText style={styles.cardTitle}>{t('全款车价')}</ZorbelcText>
        <Amount isKnown={state.monthPrice !== 0} amount={carPrice(price, t)} style={styles.price} />
      </View>
      {isPromo && (
        <View style={styles.box}>
          {rows.map(({ caption, amount, color }) => (
            <View key={caption} style={styles.line}>
              <ZorbelcText style={styles.promoText}>{t(caption)}</ZorbelcText>
              <Amount isKnown amount={amount} style={[styles.promoText, { color }]} />
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

interface ChipsProps extends CarDetailProps {
  kind: 'ratio' | 'stages';
  options: PlanOption[];
  chosen: string;
  /** The controls of the chosen chip and of the others. */
  controls: [chosen: string, other: string];
}

/**
 * Serves both choices as a radio group. The kind has to travel with the key, because ratios and
 * stages share keys such as key_3 and the store could not tell which choice was meant from the key
 * alone.
 */
function Chips({ kind, options, chosen, controls, on, t, pm }: ChipsProps) {
  const styles = stylesFor(pm);
  return (
    <View style={styles.chips} accessibilityRole="radiogroup">
      {options.map(({ key, name }) => {
        // The comparison is between keys, not the names on the chips. If the chosen key matches no
        // option, no chip is marked and all of them report under the second control.
        const isChosen = key === chosen;
        // The chosen chip stays tappable and dispatches the same action with the same data; only
        // the control name in front differs.
        return (
          <ZorbelcView
            key={key}
            viewStyle={styles.chipArea}
            accessibilityRole="radio"
            aria-checked={isChosen}
            onClick={on(`${controls[isChosen ? 0 : 1]}:onClick:计算车辆价格-首付&月供:`, {
              eventData: key,
              eventData2: kind,
            })}
          >
            <ZorbelcText style={[styles.chip, isChosen && styles.chosenChip]} numberOfLines={1}>
              {t(name)}
            </ZorbelcText>
          </ZorbelcView>
        );
      })}
    </View>
  );
}

/**
 * Needs just the scaler and the translator, so callers spread these two and not the whole page
 * props. The title is passed untranslated and goes through t here.
 */
function Section({
  title,
  children,
  pm,
  t,
}: { title: string; children: ReactNode } & Pick<CarDetailProps, 'pm' | 't'>) {
  return (
    <View>
      <ZorbelcText style={stylesFor(pm).sectionTitle}>{t(title)}</ZorbelcText>
      {children}
    </View>
  );
}

/**
 * Displays the plan held in the state and lets the buyer change it. The down payment is rounded
 * for display only: toFixed turns 55.5 into '55.50', and Number drops the trailing zero again, so
 * whole amounts show without decimals.
 */
function Instalments(props: CarDetailProps) {
  const { state, on, t, pm } = props;
  const styles = stylesFor(pm);
  // The uuid goes along with the loan and support links, so that the page they open knows which
  // car is meant.
  const { uuid } = state.carData!;
  // The strict comparison matters: a plan that has been worked out holds a string, so a car with a
  // price of 0 yields '0.00', which differs from the number 0 and counts as known.
  const isKnown = state.monthPrice !== 0;
  // The product of a price and a ratio can carry digits that no yuan amount has.
  const firstPrice = Number(state.firstPrice.toFixed(2));
  // In each controls pair the control of the chosen chip comes first, and Chips picks from it by
  // position. Note that the stages pair therefore runs from the higher number to the lower.
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <View>
          <ZorbelcText style={styles.cardTitle}>{t('分期购车')}</ZorbelcText>
          <ZorbelcText style={styles.hint}>{t('超60%买家分期购车')}</ZorbelcText>
        </View>
        <View style={styles.plan}>
          <Amount isKnown={isKnown} amount={phrase(t, '首付${t1}元', firstPrice)} style={styles.price} />
          <Amount isKnown={isKnown} amount={phrase(t, '(${t1}元/月)', state.monthPrice)} style={styles.hint} />
        </View>
      </View>
      <View style={styles.box}>
        <Section title="首付比例" {...{ pm, t }}>
          <Chips
            {...props}
            kind="ratio"
            options={state.ratio_type}
            chosen={state.now_ratio}
            controls={['View124', 'View125']}
          />
        </Section>
        <Section title="分期期数" {...{ pm, t }}>
          <Chips
            {...props}
            kind="stages"
            options={state.stages_type}
            chosen={state.now_stages}
            controls={['View179', 'View178']}
          />
        </Section>
        <ZorbelcText style={styles.estimate} numberOfLines={1}>
          {t('上述为预估金额   测完获取精准方案')}
        </ZorbelcText>
        <ZorbelcView
          viewStyle={styles.loanButton}
          onClick={on('View133:onClick:topage:', { eventData: 'loan_installment', eventData2: uuid })}
        >
          <ZorbelcText style={styles.loanButtonText}>{t('60秒测分期额度')}</ZorbelcText>
        </ZorbelcView>
        <View style={styles.question}>
          <ZorbelcText style={styles.questionText}>{t('更多金融分期问题？')}</ZorbelcText>
          <ZorbelcView
            viewStyle={styles.questionLink}
            onClick={on('View182:onClick:topage:', { eventData: 'qorsts_support', eventData2: uuid })}
          >
            <ZorbelcText style={[styles.questionText, { color: ASK_GREEN }]}>{t('点我咨询>')}</ZorbelcText>
          </ZorbelcView>
        </View>
      </View>
    </View>
  );
}

/** What the car costs at once, and in instalments. */
export function PriceBlock(props: CarDetailProps) {
  const { t, pm } = props;
  const styles = stylesFor(pm);
  return (
    <View style={styles.block}>
      <ZorbelcText accessibilityRole="header" style={styles.title}>
        {t('价格方案')}
      </ZorbelcText>
      <FullPrice {...props} />
      <Instalments {...props} />
    </View>
  );
}

/**
 * The box reaches 5 beyond the card's lines on each side and takes that back with its own padding,
 * so its texts line up with them only while gap.xs equals 5; change the two together. The chosen
 * chip's style is applied after the common one and overrides its background and text colour.
 */
const stylesFor = makeStyles((pm) => ({
  block: { gap: pm(gap.md), paddingHorizontal: pm(gap.md), paddingVertical: pm(gap.lg), backgroundColor: colors.white },
  title: { marginHorizontal: pm(gap.xs), fontSize: pm(16), lineHeight: pm(22), fontWeight: '600', color: colors.text },
  card: { gap: pm(gap.md), padding: pm(gap.md), borderRadius: pm(radius.small), backgroundColor: '#FFF9F0' },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: pm(gap.md) },
  cardTitle: { fontSize: pm(13), lineHeight: pm(20), fontWeight: '500', color: colors.text },
  price: { flexShrink: 1, fontSize: pm(15), lineHeight: pm(21), fontWeight: '600', color: colors.text },
  hint: font.caption(pm, colors.textMuted),
  plan: { flexShrink: 1, alignItems: 'flex-end' },
  // Wider than the card's own lines, so that the texts of both begin at the same edge.
  box: {
    gap: pm(gap.sm),
    marginHorizontal: pm(-5),
    paddingVertical: pm(gap.md),
    paddingHorizontal: pm(gap.xs),
    borderRadius: pm(radius.small),
    backgroundColor: colors.white,
  },
  promoText: font.small(pm, colors.textSecondary),
  sectionTitle: font.small(pm),
  chips: { flexDirection: 'row', justifyContent: 'space-between' },
  // The chip is slim; the finger gets more room above and below it.
  chipArea: { width: pm(65), paddingVertical: pm(6) },
  chip: {
    ...font.tiny(pm, colors.textSecondary),
    paddingVertical: pm(6),
    borderRadius: pm(4),
    backgroundColor: colors.field,
    textAlign: 'center',
    overflow: 'hidden',
  },
  chosenChip: { backgroundColor: '#ffeee3', color: colors.accent },
  estimate: { ...font.tiny(pm, colors.textMuted), marginTop: pm(4), textAlign: 'center' },
  loanButton: {
    alignItems: 'center',
    paddingVertical: pm(gap.lg),
    borderRadius: pm(6),
    backgroundColor: colors.accent,
  },
  loanButtonText: { fontSize: pm(12), lineHeight: pm(17), fontWeight: '500', color: colors.white },
  question: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  questionLink: { paddingVertical: pm(gap.sm), paddingRight: pm(gap.sm) },
  questionText: font.caption(pm, colors.textMuted),
}));
