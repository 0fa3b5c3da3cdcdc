/*
 * Draws a row of three touch areas and leaves what they do to the callbacks of the page around it.
 * The keyword is shown as text and cannot be typed here; a touch on the field calls onSearch.
 * Scale and translation come from usePage and not from props, so the bar has to be rendered inside
 * a page.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import Search from 'lucide-react-native/icons/search';
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { spoken } from '../../runtime/phrase';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import type { City } from '../common/places/city';

interface SearchBarProps {
  /**
   * Null while no city is known; the name is then blank, but the area can still be touched to
   * choose one.
   */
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
  // stylesFor is declared further down, which works because it is read when the bar renders, after
  // the module has run.
  const styles = stylesFor(pm);
  const place = t(city?.name ?? '');
  return (
    <View style={styles.bar}>
      <ZorbelcView viewStyle={styles.city} onClick={onCity} accessibilityLabel={spoken(t, t('选择城市'), place)}>
        <ZorbelcText style={styles.cityName} numberOfLines={1}>
          {place}
        </ZorbelcText>
        <ChevronDown size={pm(11)} color={colors.text} />
      </ZorbelcView>
      <ZorbelcView viewStyle={styles.search} accessibilityLabel={spoken(t, t('条件搜索'), keyword)} onClick={onSearch}>
        <View style={styles.field}>
          <Search size={pm(13)} color={colors.textMuted} />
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

/**
 * The city is limited to 96 and its name may shrink, so a long name is cut off and the arrow stays
 * visible. The search area takes the remaining width. It is 40 high around a drawn field of 30,
 * which makes it easier to hit.
 */
const stylesFor = makeStyles((pm) => ({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: pm(gap.md), height: pm(42) },
  city: { flexDirection: 'row', alignItems: 'center', height: pm(40), maxWidth: pm(96), paddingRight: pm(gap.sm) },
  cityName: { ...font.largeBold(pm), flexShrink: 1, marginRight: pm(4) },
  search: { flex: 1, height: pm(40), justifyContent: 'center' },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(30),
    paddingHorizontal: pm(gap.md),
    borderRadius: pm(15),
    backgroundColor: colors.page,
  },
  keyword: { ...font.small(pm, colors.textStrong), flex: 1, marginLeft: pm(6) },
  button: {
    height: pm(30),
    marginLeft: pm(gap.sm),
    paddingHorizontal: pm(13),
    borderRadius: pm(15),
    backgroundColor: colors.accent,
    justifyContent: 'center',
  },
  buttonText: font.small(pm, colors.white),
}));
