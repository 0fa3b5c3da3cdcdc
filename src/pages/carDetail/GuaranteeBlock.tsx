import { View } from 'react-native';
import { qiniu } from '../../runtime/filters';
import { makeStyles } from '../../runtime/looks';
import { ZorbelcImage, ZorbelcText } from '../../runtime/views';
import { Icon, type IconName } from '../common/views/Icon';
import type { Props } from './CarDetailScreen';

const promises: { icon: IconName; caption: string }[] = [
  { icon: 'shield', caption: '30天保修' },
  { icon: 'undo', caption: '7天退车' },
  { icon: 'document', caption: '过户服务' },
  { icon: 'wrench', caption: '售后服务' },
];

export function GuaranteeBlock({ state, t, pm }: Props) {
  const styles = stylesFor(pm);
  const guarantee = state.guarantee?.data;
  const pictures = [qiniu(guarantee?.img1, 'f,320,100'), qiniu(guarantee?.img2, 'f,300,300')];
  return (
    <View style={styles.block}>
      <ZorbelcText accessibilityRole="header" style={styles.title}>
        {t('车辆保障')}
      </ZorbelcText>
      <View style={styles.tiles}>
        {promises.map(({ icon, caption }) => (
          <View key={caption} style={styles.tile}>
            <Icon name={icon} size={pm(24)} color="#ff6e30" strokeWidth={1.7} />
            <ZorbelcText style={styles.caption} numberOfLines={1}>
              {t(caption)}
            </ZorbelcText>
          </View>
        ))}
      </View>
      <View style={styles.remark}>
        <ZorbelcText style={styles.remarkText} numberOfLines={100}>
          {t(guarantee?.remark ?? '')}
        </ZorbelcText>
      </View>
      <View style={styles.pictures}>
        {pictures.map(
          (source) =>
            source && (
              <ZorbelcImage key={source} source={source} mode="widthFix" contentFit="fill" style={styles.picture} />
            ),
        )}
      </View>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  block: { gap: pm(15), padding: pm(15), backgroundColor: '#fff' },
  title: { fontSize: pm(16), lineHeight: pm(22), fontWeight: 'bold', color: '#1c1c1e' },
  tiles: { flexDirection: 'row', justifyContent: 'space-between' },
  tile: {
    width: pm(65),
    height: pm(70),
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(5),
    borderRadius: pm(6),
    backgroundColor: '#f5f5f5',
  },
  caption: { fontSize: pm(12), lineHeight: pm(17), color: '#666' },
  remark: { padding: pm(15), borderRadius: pm(6), backgroundColor: '#f8f8f8' },
  remarkText: { fontSize: pm(12), lineHeight: pm(24), color: '#666' },
  picture: { width: '100%', height: pm(96) },
  pictures: { gap: pm(10), marginTop: pm(-5) },
}));
