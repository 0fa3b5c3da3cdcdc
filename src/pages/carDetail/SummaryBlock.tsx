import { View } from 'react-native';
import { makeStyles } from '../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Icon } from '../common/views/Icon';
import type { Props } from './CarDetailScreen';

/** The same for every car. */
const subScores = [
  { value: '4.3', caption: '车况' },
  { value: '5.0', caption: '价格' },
  { value: '5.0', caption: '热度' },
];

function LoanBanner({ state, on, t, pm }: Props) {
  const styles = stylesFor(pm);
  const { uuid } = state.carData!;
  const isPriced = state.monthPrice !== 0;
  const ratio = state.ratio_type.find(({ key }) => key === state.now_ratio);
  return (
    <ZorbelcView
      viewStyle={styles.banner}
      onClick={on('View24:onClick:topage:', { eventData: 'loan_installment', eventData2: uuid })}
    >
      <ZorbelcText style={styles.bannerText} numberOfLines={1}>
        {/* The ratio of the chosen plan, since the monthly amount is that plan's. */}
        {isPriced && `${t('首付')}${ratio?.name ?? ''}${t('，月供')}${state.monthPrice}${t('元起')}`}
      </ZorbelcText>
      <ZorbelcText style={styles.bannerLink} numberOfLines={1}>
        {t('分期方案>')}
      </ZorbelcText>
    </ZorbelcView>
  );
}

function Scores({ state, t, pm }: Props) {
  const styles = stylesFor(pm);
  return (
    <View style={styles.scores}>
      <ZorbelcText style={styles.scoreLabel}>{t('评分')}</ZorbelcText>
      <ZorbelcText style={styles.score}>{state.carData!.data.score ?? 0}</ZorbelcText>
      {subScores.map(({ value, caption }) => (
        <View key={caption} style={styles.subScore}>
          <ZorbelcText style={styles.subScoreValue}>{value}</ZorbelcText>
          <ZorbelcText style={styles.subScoreCaption}>{t(caption)}</ZorbelcText>
        </View>
      ))}
    </View>
  );
}

function FeeQuestion({ state, on, t, pm }: Props) {
  const styles = stylesFor(pm);
  return (
    <ZorbelcView
      viewStyle={styles.banner}
      onClick={on('View43:onClick:topage:', { eventData: 'qorsts_support', eventData2: state.carData!.uuid })}
    >
      <Icon name="question" size={pm(14)} color="#ff6600" strokeWidth={2} />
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
export function SummaryBlock(props: Props) {
  const { state, t, pm } = props;
  const styles = stylesFor(pm);
  const { id, data } = state.carData!;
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

const stylesFor = makeStyles((pm) => ({
  block: { gap: pm(10), paddingVertical: pm(12), paddingHorizontal: pm(15), backgroundColor: '#fff' },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(6),
    minHeight: pm(34),
    paddingHorizontal: pm(10),
    borderRadius: pm(6),
    backgroundColor: '#fff5ee',
  },
  bannerText: { flex: 1, fontSize: pm(12), lineHeight: pm(18), color: '#5c3a1e' },
  bannerLink: { fontSize: pm(12), lineHeight: pm(18), color: '#ff6600' },
  series: { fontSize: pm(18), lineHeight: pm(26), fontWeight: 'bold', color: '#1c1c1e' },
  model: { fontSize: pm(14), lineHeight: pm(21), fontWeight: 'bold', color: '#1c1c1e' },
  origin: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: pm(10) },
  transfers: {
    paddingHorizontal: pm(6),
    borderRadius: pm(3),
    backgroundColor: '#f0f1f4',
    fontSize: pm(10),
    lineHeight: pm(18),
    color: '#666',
  },
  source: { flexShrink: 1, fontSize: pm(11), lineHeight: pm(18), color: '#999' },
  scores: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: pm(50),
    paddingHorizontal: pm(12),
    borderRadius: pm(6),
    backgroundColor: '#f7f8fa',
  },
  scoreLabel: { fontSize: pm(12), color: '#666' },
  score: {
    marginLeft: pm(8),
    marginRight: pm(12),
    fontSize: pm(22),
    lineHeight: pm(40),
    fontWeight: 'bold',
    color: '#ff6600',
  },
  subScore: { flex: 1, alignItems: 'center' },
  subScoreValue: { fontSize: pm(13), lineHeight: pm(18), fontWeight: 'bold', color: '#1c1c1e' },
  subScoreCaption: { fontSize: pm(10), lineHeight: pm(14), color: '#999' },
}));
