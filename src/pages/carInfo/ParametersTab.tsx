/*
 * Lists the car's technical data as a table below a notice. The rows and their order come from
 * `carParameters`, and the values are looked up by field name in `state.carDetail`. When that
 * record is missing the table still appears, with its captions and empty values.
 */
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { ScrollView, View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { ZorbelcText } from '../../runtime/views';
import { carParameters } from '../common/cars/carParameters';
import type { CarInfoProps } from './carInfo.store';
import { INFO_BACKGROUND } from './infoBackground';

const NOTICE_GREY = '#c0c4cc';

/** Everything that the maker tells about the model. */
export function ParametersTab({ state, t, pm }: CarInfoProps) {
  const styles = stylesFor(pm);
  // The notice stands outside the ScrollView and so stays in place while the table scrolls.
  // Counting from 0, rows with an odd index are tinted: the first is white, the second tinted.
  // Only null and undefined turn into an empty text, so a value of 0 is shown as "0".
  return (
    <View style={styles.tab}>
      <View style={styles.notice}>
        <TriangleAlert size={pm(16)} color={NOTICE_GREY} strokeWidth={1.8} />
        <ZorbelcText style={styles.noticeText} numberOfLines={1}>
          {t('参数由厂商提供，仅供参考，请以实车为准')}
        </ZorbelcText>
      </View>
      <ScrollView style={styles.list} contentContainerStyle={styles.content}>
        <View style={styles.box}>
          {carParameters.map(([field, caption], index) => (
            <View key={field} style={[styles.row, index % 2 === 1 && styles.tinted]}>
              <ZorbelcText style={styles.caption} numberOfLines={1}>
                {t(caption)}
              </ZorbelcText>
              <ZorbelcText style={styles.value} numberOfLines={1}>
                {t(String(state.carDetail?.data[field] ?? ''))}
              </ZorbelcText>
            </View>
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * `tinted` sets nothing but the background and has to follow `row` in the style array, or the
 * white of `row` would cover it.
 */
const stylesFor = makeStyles((pm) => ({
  tab: { flex: 1, backgroundColor: colors.white },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.sm),
    paddingVertical: pm(gap.xs),
    paddingHorizontal: pm(gap.lg),
    backgroundColor: INFO_BACKGROUND,
  },
  noticeText: { flex: 1, fontSize: pm(9), lineHeight: pm(14), color: '#909399' },
  list: { flex: 1 },
  content: { padding: pm(gap.xs) },
  box: { borderWidth: 0.5, borderColor: colors.border },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: pm(gap.lg),
    padding: pm(gap.lg),
    borderBottomWidth: 0.5,
    borderBottomColor: '#ebeef5',
    backgroundColor: colors.white,
  },
  tinted: { backgroundColor: '#fff5f1' },
  caption: font.tiny(pm, '#606266'),
  value: { ...font.caption(pm, '#303133'), flexShrink: 1 },
}));
