/*
 * Sums up the car at the top in one block: a loan banner, its series and model, its transfers and
 * number, its scores and a question about fees. SummaryBlock reads the names and the number itself
 * and passes the full props on to the three smaller parts. Both banners dispatch topage with a
 * page name and the car's uuid, and share their styles. The car must be loaded before any of this
 * renders, but the plan may still be open.
 */
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { phrase } from '../../runtime/phrase';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import type { CarDetailProps } from './carDetail.store';

/** The same for every car. */
const subScores = [
  { value: '4.3', caption: '车况' },
  { value: '5.0', caption: '价格' },
  { value: '5.0', caption: '热度' },
];

/**
 * The whole banner is one link to the loan page, whether or not the amounts are known yet.
 */
function LoanBanner({ state, on, t, pm }: CarDetailProps) {
  const styles = stylesFor(pm);
  const { uuid } = state.carData!;
  // The monthly price is the number 0 until a plan is worked out and a string afterwards, so even
  // '0.00' counts as priced.
  const isPriced = state.monthPrice !== 0;
  // The state holds only the key of the chosen ratio, so its display name has to be looked up
  // among the options.
  const ratio = state.ratio_type.find(({ key }) => key === state.now_ratio);
  // While the plan is open the text is empty but still rendered. Its flex keeps the link at the
  // right edge, and the banner's minimum height keeps the block from jumping once the amounts
  // arrive.
  return (
    <ZorbelcView
      viewStyle={styles.banner}
      onClick={on('View24:onClick:topage:', { eventData: 'loan_installment', eventData2: uuid })}
    >
      <ZorbelcText style={styles.bannerText} numberOfLines={1}>
        {/* The ratio of the chosen plan, since the monthly amount is that plan's. */}
        {isPriced && phrase(t, '首付${t1}，月供${t2}元起', ratio?.name, state.monthPrice)}
      </ZorbelcText>
      <ZorbelcText style={styles.bannerLink} numberOfLines={1}>
        {t('分期方案>')}
      </ZorbelcText>
    </ZorbelcView>
  );
}

/**
 * Only the large score belongs to the car; the three beside it come from the fixed list above.
 */
function Scores({ state, t, pm }: CarDetailProps) {
  const styles = stylesFor(pm);
  const { score } = state.carData!.data;
  // A missing, zero or empty score is left out. The explicit null matters: with && a score of 0 or
  // '' would itself become a child of the View, and React Native does not allow bare text there.
  return (
    <View style={styles.scores}>
      <ZorbelcText style={styles.scoreLabel}>{t('评分')}</ZorbelcText>
      {score ? <ZorbelcText style={styles.score}>{score}</ZorbelcText> : null}
      {subScores.map(({ value, caption }) => (
        <View key={caption} style={styles.subScore}>
          <ZorbelcText style={styles.subScoreValue}>{value}</ZorbelcText>
          <ZorbelcText style={styles.subScoreCaption}>{t(caption)}</ZorbelcText>
        </View>
      ))}
    </View>
  );
}

/**
 * Leads to the support page with the car's uuid, so the question arrives together with the car it
 * is about.
 */
function FeeQuestion({ state, on, t, pm }: CarDetailProps) {
  const styles = stylesFor(pm);
  return (
    <ZorbelcView
      viewStyle={styles.banner}
      onClick={on('View43:onClick:topage:', { eventData: 'qorsts_support', eventData2: state.carData!.uuid })}
    >
      <CircleQuestionMark size={pm(14)} color={colors.accent} />
      <ZorbelcText style={styles.bannerText} numberOfLines={1}>
        {t('费用明细包括哪些？')}
      </ZorbelcText>
      <ZorbelcText style={styles.bannerLink} numberOfLines={1}>
        {t('立即咨询>')}
      </ZorbelcText>
    </ZorbelcView>
  );
}

/** What the car is, how it is rated, and what it costs a month. */
export function SummaryBlock(props: CarDetailProps) {
  const { state, t, pm } = props;
  const styles = stylesFor(pm);
  // The id is the number shown to the reader as the source ID, while the links identify the car by
  // its uuid.
  const { id, data } = state.carData!;
  // A missing transfer count is shown as 0. Series and model fall back to an empty text, so an
  // incomplete record still renders.
  return (
    <View style={styles.block}>
      <LoanBanner {...props} />
      <View>
        <ZorbelcText accessibilityRole="header" style={styles.series} numberOfLines={1}>
          {t(data.series_uuid__toone?.data?.name ?? '')}
        </ZorbelcText>
        <ZorbelcText style={styles.model} numberOfLines={1}>
          {t(data.models_uuid__toone?.data?.name ?? '')}
        </ZorbelcText>
      </View>
      <View style={styles.origin}>
        <ZorbelcText style={styles.transfers} numberOfLines={1}>
          {`${t('过户次数')} ${data.transfer_num ?? 0}`}
        </ZorbelcText>
        <ZorbelcText style={styles.source} numberOfLines={1}>
          {`${t('车源ID:')}${id}`}
        </ZorbelcText>
      </View>
      <Scores {...props} />
      <FeeQuestion {...props} />
    </View>
  );
}

/**
 * The source ID may shrink and is cut to one line, so a long one does not push the transfer count
 * out of the row. The sub-scores share the width that the label and the score leave, and spread
 * out further when there is no score.
 */
const stylesFor = makeStyles((pm) => ({
  block: { gap: pm(gap.md), paddingVertical: pm(gap.lg), paddingHorizontal: pm(gap.xl), backgroundColor: colors.white },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(6),
    minHeight: pm(34),
    paddingHorizontal: pm(gap.md),
    borderRadius: pm(6),
    backgroundColor: colors.accentTint,
  },
  bannerText: { ...font.small(pm, '#5c3a1e'), flex: 1 },
  bannerLink: font.small(pm, colors.accent),
  series: { fontSize: pm(18), lineHeight: pm(26), fontWeight: 'bold', color: colors.text },
  model: font.largeBold(pm),
  origin: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: pm(gap.md) },
  transfers: {
    ...font.tiny(pm, colors.textSecondary),
    paddingHorizontal: pm(6),
    borderRadius: pm(3),
    backgroundColor: colors.placeholder,
    lineHeight: pm(18),
  },
  source: { ...font.caption(pm, colors.textMuted), flexShrink: 1, lineHeight: pm(18) },
  scores: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: pm(50),
    paddingHorizontal: pm(gap.lg),
    borderRadius: pm(6),
    backgroundColor: colors.page,
  },
  scoreLabel: font.small(pm, colors.textSecondary),
  score: {
    marginLeft: pm(gap.sm),
    marginRight: pm(gap.lg),
    fontSize: pm(22),
    lineHeight: pm(40),
    fontWeight: 'bold',
    color: colors.accent,
  },
  subScore: { flex: 1, alignItems: 'center' },
  subScoreValue: { ...font.bodyBold(pm), lineHeight: pm(18) },
  subScoreCaption: font.tiny(pm, colors.textMuted),
}));
