import Star from 'lucide-react-native/icons/star';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { GridView, Image, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Page, Unanswered } from '../common/views';
import { brandSelectStore, type BrandSelectProps } from './brandSelect.store';
import { LetterIndex } from './LetterIndex';

type Props = BrandSelectProps & Styled<typeof createStyles>;

const createStyles = makeStyles((pm) => ({
  block: { marginBottom: pm(gap.md), paddingBottom: pm(gap.lg), backgroundColor: colors.white },
  heading: { ...font.largeBold(pm), paddingHorizontal: pm(gap.md), paddingTop: pm(gap.lg), paddingBottom: pm(gap.sm) },
  hotBrands: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: pm(gap.md), rowGap: pm(gap.md) },
  hotBrandsToCome: { height: pm(126) },
  hotBrand: { width: pm(60), alignItems: 'center' },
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

function Top({ state, styles, on, t, pm }: Props) {
  return (
    <>
      <View style={styles.block}>
        <ZorbelcText style={styles.heading}>{t('热门品牌')}</ZorbelcText>
        <View style={[styles.hotBrands, !state.hotItem && styles.hotBrandsToCome]}>
          {state.hotItem?.map(({ brand_id, brand_name: name, brand_logo: logo }) => (
            <ZorbelcView
              key={brand_id}
              viewStyle={styles.hotBrand}
              onClick={on('View7:onClick:topage:', { eventData2: brand_id })}
            >
              <Image source={qiniu(logo, 'e,128,128')} style={styles.hotLogo} />
              <ZorbelcText style={styles.hotName} numberOfLines={1}>
                {t(name ?? '')}
              </ZorbelcText>
            </ZorbelcView>
          ))}
        </View>
      </View>
      <View style={styles.block}>
        <ZorbelcText style={styles.heading}>{t('字母索引')}</ZorbelcText>
        <LetterIndex
          letters={state.letter_index_data}
          active={state.active_letter}
          color={colors.accent}
          onLetter={(letter) => on('View31:onClick:toggleLetter:', { eventData: letter })}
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

function BrandSelectScreen(props: Props) {
  const { state, styles, on, t, pm } = props;
  return (
    <Page title="品牌选择" scrolls={false}>
      <GridView
        data={state.brandItem}
        itemsKey="letter"
        estimatedItemSize={pm(72)}
        refresherEnabled
        refresherTriggered={state.refresherTriggered}
        onRefresherRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        header={<Top {...props} />}
        renderItem={({ item: { letter, items } }) => (
          <View>
            <ZorbelcText style={styles.letter}>{letter}</ZorbelcText>
            {items.map(({ brand_id, brand_name: name, brand_logo: logo }, index) => (
              <ZorbelcView
                key={brand_id}
                viewStyle={styles.row}
                onClick={on('View22:onClick:topage:', { eventData2: brand_id })}
              >
                {index > 0 && <View style={styles.line} />}
                <Image source={qiniu(logo, 'f,48,48')} style={styles.logo} />
                <ZorbelcText style={styles.name} numberOfLines={1}>
                  {t(name ?? '')}
                </ZorbelcText>
              </ZorbelcView>
            ))}
          </View>
        )}
        empty={state.brandItem ? null : <Unanswered hasFailed={state.hasFailed} />}
        footer={<View style={styles.end} />}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-brand_select',
  title: '品牌选择',
  workflowStoreOptionsFactory: brandSelectStore,
  createStyles,
  Layout: BrandSelectScreen,
});
