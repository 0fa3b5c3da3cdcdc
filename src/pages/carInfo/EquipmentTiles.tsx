import { View } from 'react-native';
import { makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';
import { LineIcon } from '../common/views/Icon';
import type { EquipmentItem } from './equipment';

/** A tile for each item, in lines that stand in the middle. Wide tiles have room for captions of two lines. */
export function EquipmentTiles({ items, isWide = false }: { items: EquipmentItem[]; isWide?: boolean }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.tiles}>
      {items.map(({ flag, caption, path, isAlone }) => (
        <View key={flag} style={[styles.tile, isWide && styles.wideTile, isAlone && styles.line]}>
          <View style={styles.disc}>
            <LineIcon path={path} size={pm(24)} color="#666666" strokeWidth={1.5} />
          </View>
          <ZorbelcText style={styles.caption} numberOfLines={isWide ? 2 : 1}>
            {t(caption)}
          </ZorbelcText>
        </View>
      ))}
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  tile: { width: pm(70), height: pm(80), alignItems: 'center', justifyContent: 'center', gap: pm(8) },
  wideTile: { width: pm(140) },
  line: { width: '100%' },
  disc: {
    width: pm(44),
    height: pm(44),
    borderRadius: pm(22),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#f5f5f5',
  },
  caption: { maxWidth: '100%', fontSize: pm(11), lineHeight: pm(16), textAlign: 'center', color: '#333333' },
}));
