/*
 * Draws the brands to choose from: popular ones, a letter index and a row for no particular brand
 * on top, then all brands under their letters. `BrandList` passes its whole props on to `Top`,
 * which becomes the header of its `GridView`. Nothing is kept here: what shows comes in through
 * `lists`, and taps go out through the handlers of the page. Both components size their styles
 * with the page's `pm`.
 */
import Star from 'lucide-react-native/icons/star';
import { View } from 'react-native';
import { qiniu } from '../../../runtime/filters';
import { colors, font, gap, makeStyles, rowTile, tileRow } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { GridView, Image, ZorbelcText, ZorbelcView } from '../../../runtime/views';
import type { Letter } from '../letters/letterGroups';
import { LetterIndex } from '../letters/LetterIndex';
import { Unanswered } from '../views';
import type { Brand, BrandListsState } from './brandLists';

interface BrandListProps {
  /**
   * `hotItem` and `brandItem` are null until their loads answer, and each part shows its waiting
   * state by itself.
   */
  lists: BrandListsState;
  /** The image mode of the popular brands' logos. */
  logoMode: string;
  /**
   * Called for each brand while drawing, and the function it returns is the tap's handler. The
   * outer call must therefore change no state; the same holds for `onBrand`.
   */
  onHotBrand: (brand: Brand) => () => void;
  onBrand: (brand: Brand) => () => void;
  onLetter: (letter: Letter) => () => void;
  /** Lets the user pull the list. */
  onRefresh?: () => void;
  /**
   * Without `onRefresh` the refresher is disabled, whatever this says.
   */
  isRefreshing?: boolean;
  /**
   * Reaches the screen through `Unanswered`, so it matters while `brandItem` is null.
   */
  onRetry?: () => void;
}

/**
 * While `hotItem` is null, `hotBrandsToCome` holds a height of `pm(126)` open, so that the parts
 * below don't start right under the heading and move down later. An empty list counts as an answer
 * and reserves nothing.
 */
function Top({ lists, logoMode, onHotBrand, onLetter }: BrandListProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <>
      <View style={styles.block}>
        <ZorbelcText style={styles.heading}>{t('热门品牌')}</ZorbelcText>
        <View style={[styles.hotBrands, !lists.hotItem && styles.hotBrandsToCome]}>
          {lists.hotItem?.map((brand) => (
            <ZorbelcView key={brand.brand_id} viewStyle={styles.hotBrand} onClick={onHotBrand(brand)}>
              <Image source={qiniu(brand.brand_logo, logoMode)} style={styles.hotLogo} />
              <ZorbelcText style={styles.hotName} numberOfLines={1}>
                {t(brand.brand_name ?? '')}
              </ZorbelcText>
            </ZorbelcView>
          ))}
        </View>
      </View>
      <View style={styles.block}>
        <ZorbelcText style={styles.heading}>{t('字母索引')}</ZorbelcText>
        <LetterIndex
          letters={lists.letter_index_data}
          active={lists.active_letter}
          color={colors.accent}
          onLetter={onLetter}
        />
      </View>
      <View style={styles.row}>
        <View style={styles.logo}>
          <Star size={pm(18)} color={colors.accent} strokeWidth={1.8} />
        </View>
        <ZorbelcText style={styles.name}>{t('不限品牌')}</ZorbelcText>
      </View>
    </>
  );
}

/** The popular brands, the letters and all brands, to choose one from. It scrolls by itself. */
export function BrandList(props: BrandListProps) {
  const { lists, onBrand, onRefresh, isRefreshing, onRetry } = props;
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // One item of the grid is a whole letter group, not a brand. `letter` is its key, so a letter
  // may occur once in `brandItem`; `groupByLetter` sees to that. With `brandItem` null the place
  // of the rows goes to `Unanswered`, while a loaded but empty list shows nothing there. The
  // dividing line is drawn from the second brand of a group on.
  return (
    <GridView
      data={lists.brandItem}
      itemsKey="letter"
      estimatedItemSize={pm(72)}
      refresherEnabled={Boolean(onRefresh)}
      refresherTriggered={isRefreshing}
      onRefresherRefresh={onRefresh}
      header={<Top {...props} />}
      renderItem={({ item: { letter, items } }) => (
        <View>
          <ZorbelcText style={styles.letter}>{letter}</ZorbelcText>
          {items.map((brand, index) => (
            <ZorbelcView key={brand.brand_id} viewStyle={styles.row} onClick={onBrand(brand)}>
              {index > 0 && <View style={styles.line} />}
              <Image source={qiniu(brand.brand_logo, 'f,48,48')} style={styles.logo} />
              <ZorbelcText style={styles.name} numberOfLines={1}>
                {t(brand.brand_name ?? '')}
              </ZorbelcText>
            </ZorbelcView>
          ))}
        </View>
      )}
      empty={lists.brandItem ? null : <Unanswered hasFailed={lists.hasFailed} onRetry={onRetry} />}
      footer={<View style={styles.end} />}
    />
  );
}

/**
 * `row` and `logo` serve the header's row as well as the brands, so a change moves both. `logo`
 * centres its content for the star, which at `pm(18)` is smaller than the `pm(24)` box. `line` is
 * positioned absolutely, so it adds nothing to a row's fixed height.
 */
const stylesFor = makeStyles((pm) => ({
  block: { marginBottom: pm(gap.md), paddingBottom: pm(gap.lg), backgroundColor: colors.white },
  heading: { ...font.largeBold(pm), paddingHorizontal: pm(gap.md), paddingTop: pm(gap.lg), paddingBottom: pm(gap.sm) },
  hotBrands: { ...tileRow(), rowGap: pm(gap.md), paddingHorizontal: pm(gap.md) },
  hotBrandsToCome: { height: pm(126) },
  hotBrand: { ...rowTile, width: pm(60), alignItems: 'center' },
  hotLogo: { width: pm(38), height: pm(38) },
  hotName: { ...font.caption(pm, colors.textStrong), marginTop: pm(4) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(44),
    paddingHorizontal: pm(gap.md),
    backgroundColor: colors.white,
  },
  line: { position: 'absolute', left: pm(44), right: 0, top: 0, height: 1, backgroundColor: colors.divider },
  logo: { width: pm(24), height: pm(24), marginRight: pm(gap.md), alignItems: 'center', justifyContent: 'center' },
  name: { ...font.body(pm), flex: 1 },
  letter: { ...font.smallBold(pm, colors.textSecondary), paddingHorizontal: pm(gap.md), lineHeight: pm(28) },
  end: { height: pm(30) },
}));
