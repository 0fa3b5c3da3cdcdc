/*
 * Draws the search page: a field in the header, the earlier words below it and the category
 * shortcuts under those. Both lists use the same wrapping chips and differ in what a tap sends: a
 * word goes to `clickItem`, a category's id to `goToHref` with the list page. What is typed lives
 * in the store and comes back through the props.
 */
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Button, Card, Page, SearchField } from '../common/views';
import { mallLook } from './mallLook';
import { productSearchStore, type ProductSearchProps } from './productSearch.store';

const block = { margin: 0, top: 0, titleSize: 13, titleGap: 10 };

/**
 * The field shows `state.value` and writes its changes back through `handleChange`, so
 * `handleConfirm` needs no argument: it reads the word from the state. The field's own confirm
 * event and the button share that handler.
 */
const SearchRow = ({ state, on, pm }: ProductSearchProps) => (
  <SearchField
    placeholder="搜索产品"
    value={state.value}
    focus
    style={stylesFor(pm).box}
    onChange={on('NativeInput1:onChange:handleChange:')}
    onConfirm={on('NativeInput1:onConfirm:handleConfirm:')}
  >
    <Button caption="搜索" size="small" height={24} width={52} onClick={on('View10:onClick:handleConfirm:')} />
  </SearchField>
);

/**
 * `bind` is called for each chip while drawing, so it has to return the handler and not act
 * itself. The type parameter hands it the whole chip, while drawing needs only `name`.
 */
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
      height={18}
      color={colors.textMuted}
      onClick={on('View19:onClick:clearHistory:')}
    />
  );
  // The history card and its delete button are left out while there are no words; the category
  // card stands even with an empty list.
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

/**
 * A chip's radius is half its height, 14 of 28, which rounds its ends fully, so change the two
 * together. `maxWidth` keeps a long word within the row.
 */
const stylesFor = makeStyles((pm) => ({
  box: { flex: 1, marginLeft: ARROW_WIDTH, marginRight: pm(gap.md), backgroundColor: colors.white },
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
