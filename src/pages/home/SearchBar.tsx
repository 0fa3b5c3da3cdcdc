import { View } from 'react-native';
import { makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import type { City } from '../common/places/city';
import { Icon } from '../common/views/Icon';

interface SearchBarProps {
  city: City | null;
  keyword?: string;
  onCity: () => void;
  onSearch: () => void;
  /** Without it "搜索" is only a label. */
  onButton?: () => void;
}

/** The city, the way to the search page and "搜索", on top of the home page and the car lists. */
export function SearchBar({ city, keyword = '', onCity, onSearch, onButton }: SearchBarProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.bar}>
      <ZorbelcView viewStyle={styles.city} onClick={onCity} accessibilityLabel={t('选择城市')}>
        <ZorbelcText style={styles.cityName} numberOfLines={1}>
          {t(city?.name ?? '')}
        </ZorbelcText>
        <Icon name="down" size={pm(8)} color="#1c1c1e" />
      </ZorbelcView>
      <ZorbelcView viewStyle={styles.search} accessibilityLabel={t('条件搜索')} onClick={onSearch}>
        <View style={styles.field}>
          <Icon name="search" size={pm(13)} color="#999" />
          <ZorbelcText style={styles.keyword} numberOfLines={1}>
            {keyword}
          </ZorbelcText>
        </View>
      </ZorbelcView>
      <ZorbelcView viewStyle={styles.button} onClick={onButton}>
        <ZorbelcText style={styles.buttonText}>{t('搜索')}</ZorbelcText>
      </ZorbelcView>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: pm(10), height: pm(42) },
  city: { flexDirection: 'row', alignItems: 'center', height: pm(40), maxWidth: pm(96), paddingRight: pm(8) },
  cityName: { flexShrink: 1, fontSize: pm(14), fontWeight: 'bold', color: '#1c1c1e', marginRight: pm(4) },
  search: { flex: 1, height: pm(40), justifyContent: 'center' },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(30),
    paddingHorizontal: pm(10),
    borderRadius: pm(15),
    backgroundColor: '#f3f4f7',
  },
  keyword: { flex: 1, marginLeft: pm(6), fontSize: pm(12), color: '#333' },
  button: {
    height: pm(30),
    marginLeft: pm(8),
    paddingHorizontal: pm(13),
    borderRadius: pm(15),
    backgroundColor: '#ff6600',
    justifyContent: 'center',
  },
  buttonText: { fontSize: pm(12), color: '#fff' },
}));
