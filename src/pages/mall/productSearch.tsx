import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcInput, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Button, Card, Page } from '../common/views';
import { mallLook } from './mallLook';
import { productSearchStore, type ProductSearchProps } from './productSearch.store';

const block = { margin: 0, top: 0, titleSize: 13, titleGap: 10 };

function SearchRow({ state, on, t, pm }: ProductSearchProps) {
  const styles = stylesFor(pm);
  return (
    <View style={styles.box}>
      <ZorbelcInput
        type="text"
        confirmType="search"
        focus
        value={state.value}
        placeholder={t('搜索产品')}
        placeholderTextColor={colors.textMuted}
        style={styles.input}
        onChange={on('NativeInput1:onChange:handleChange:')}
        onConfirm={on('NativeInput1:onConfirm:handleConfirm:')}
      />
      <Button caption="搜索" size="small" height={24} width={52} onClick={on('View10:onClick:handleConfirm:')} />
    </View>
  );
}

function Chips<Chip extends { name: string }>({ chips, bind }: { chips: Chip[]; bind: (chip: Chip) => () => void }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.chips}>
      {chips.map((chip, index) => (
        <ZorbelcView key={index} viewStyle={styles.chip} hitSlop={4} onClick={bind(chip)}>
          <ZorbelcText numberOfLines={1} style={styles.chipText}>
            {t(chip.name)}
          </ZorbelcText>
        </ZorbelcView>
      ))}
    </View>
  );
}

function ProductSearchScreen(props: ProductSearchProps) {
  const { state, on } = props;
  const clear = (
    <Button
      caption="全部删除"
      kind="text"
      size="small"
      color={colors.textMuted}
      onClick={on('View19:onClick:clearHistory:')}
    />
  );
  return (
    <Page title="首页" {...mallLook} headerColor={colors.pageGrey} header={{ children: <SearchRow {...props} /> }}>
      {state.history.length > 0 && (
        <Card title="搜索历史" after={clear} {...block}>
          <Chips chips={state.history} bind={(word) => on('View12:onClick:clickItem:', { eventData: word })} />
        </Card>
      )}
      <Card title="常用分类" {...block}>
        <Chips
          chips={state.categoryTree}
          bind={({ id }) =>
            on('View17:onClick:goToHref:', { eventData: 'qorprod_list', eventData2: 'category_uuid', eventData3: id })
          }
        />
      </Card>
    </Page>
  );
}

/** Of the header's back arrow, which is not scaled. */
const ARROW_WIDTH = 44;

const stylesFor = makeStyles((pm) => ({
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: pm(30),
    marginLeft: ARROW_WIDTH,
    marginRight: pm(gap.md),
    paddingLeft: pm(gap.lg),
    paddingRight: pm(3),
    borderRadius: pm(15),
    backgroundColor: colors.white,
  },
  input: { flex: 1, height: pm(30), fontSize: pm(12) },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(gap.sm) },
  chip: {
    maxWidth: '100%',
    height: pm(28),
    paddingHorizontal: pm(gap.lg),
    borderRadius: pm(14),
    justifyContent: 'center',
    backgroundColor: colors.field,
  },
  chipText: font.small(pm, colors.textStrong),
}));

export default definePage({
  slug: 'app_usedcar-qorprod_search',
  title: '首页',
  workflowStoreOptionsFactory: productSearchStore,
  Layout: ProductSearchScreen,
});
