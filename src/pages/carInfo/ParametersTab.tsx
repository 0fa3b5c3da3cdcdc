import { ScrollView, View } from 'react-native';
import { makeStyles } from '../../runtime/looks';
import { ZorbelcText } from '../../runtime/views';
import { carParameters } from '../common/cars/carParameters';
import { Icon } from '../common/views/Icon';
import type { Props } from './CarInfoScreen';

/** Everything that the maker tells about the model. */
export function ParametersTab({ state, t, pm }: Props) {
  const styles = stylesFor(pm);
  return (
    <View style={styles.tab}>
      <View style={styles.notice}>
        <Icon name="warning" size={pm(16)} color="#c0c4cc" strokeWidth={1.8} />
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

const stylesFor = makeStyles((pm) => ({
  tab: { flex: 1, backgroundColor: '#fff' },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(8),
    paddingVertical: pm(5),
    paddingHorizontal: pm(12),
    backgroundColor: '#f5f7fa',
  },
  noticeText: { flex: 1, fontSize: pm(9), lineHeight: pm(14), color: '#909399' },
  list: { flex: 1 },
  content: { padding: pm(5) },
  box: { borderWidth: 0.5, borderColor: '#DDD' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: pm(12),
    padding: pm(12),
    borderBottomWidth: 0.5,
    borderBottomColor: '#ebeef5',
    backgroundColor: '#ffffff',
  },
  tinted: { backgroundColor: '#fff5f1' },
  caption: { fontSize: pm(10), lineHeight: pm(15), color: '#606266' },
  value: { flexShrink: 1, fontSize: pm(11), lineHeight: pm(16), color: '#303133' },
}));
