/*
 * Shows the tab bar of a product and, below it, the content of the active tab. The active id comes
 * from the page's state and a change goes out through onChange, so the tabs switch only when the
 * caller updates that state. Content is mounted for the active tab alone: leaving the reviews
 * drops their block, and coming back mounts a new one.
 */
import { StyleSheet, View } from 'react-native';
import { Include } from '../../../runtime/Include';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { DisplayRichtext } from '../../../runtime/richText/DisplayRichtext';
import { ZorbelcText } from '../../../runtime/views';
import { ReadOnlyForm } from '../../../widgets/form/ReadOnlyForm';
import { ProductReviews } from '../reviews/reviewBlock';
import { AccentTabs } from '../views';
import type { Product, ProductConfig } from './product';
import type { ProductPageState } from './productPage';

/**
 * Draws up to two read-only forms, the mall's before the category's.
 */
function Attributes({ item: { data }, config }: { item: Product; config: ProductConfig | null }) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // Each form pairs a holder, which has the switch and the field definitions, with the product's
  // values for it. If the mall's is_attribute is true and the product has no category, the filter
  // leaves just the "mall" entry. A config that is still null drops out the same way.
  const forms = [
    { key: 'mall', holder: config?.data, values: data.attribute },
    { key: 'category', holder: data.category_uuid__toone?.data, values: data.category_attribute },
  ].filter(({ holder }) => holder?.is_attribute);
  // Tests the switches, not the values: a form that is switched on but has no values is still
  // drawn, with a placeholder passed for its fields.
  if (forms.length === 0) return <ZorbelcText style={styles.none}>{t('暂无属性信息')}</ZorbelcText>;
  return forms.map(({ key, holder, values }) => (
    <ReadOnlyForm
      key={key}
      form={holder?.attribute_form}
      formData={values}
      placeholder={t('无')}
      containerStyle={styles.attribute}
      labelStyle={styles.label}
      valueStyle={styles.value}
    />
  ));
}

/** A product's description, attributes and reviews. */
export function ProductTabs({ state, onChange }: { state: ProductPageState; onChange: (id: string) => void }) {
  const { item, config, tabs, activeTab, reviewsParams } = state;
  const { pm } = usePage();
  const styles = stylesFor(pm);
  // Description and attributes wait for the item, whereas the reviews need only their parameters.
  // An id other than these three leaves the area under the bar empty.
  return (
    <View style={styles.tabs}>
      <AccentTabs tabs={tabs} value={activeTab} onChange={onChange} />
      {activeTab === 'default' && item && (
        <View style={styles.description}>
          <DisplayRichtext value={item.data.description} contentWidth={pm(300)} fontSize={pm(12)} />
        </View>
      )}
      {activeTab === 'attribute' && item && <Attributes item={item} config={config} />}
      {activeTab === 'comment' && reviewsParams && (
        // The block loads once, so another product needs another block.
        <Include key={reviewsParams.filters.data__product_uuid} page={ProductReviews} value={reviewsParams} />
      )}
    </View>
  );
}

/**
 * The label's fixed width lines up the values of all rows, and each value takes the rest of its
 * row, aligned to the right.
 */
const stylesFor = makeStyles((pm) => ({
  // High enough that a change of tab does not pull the page down from under the finger.
  tabs: { flexGrow: 1, minHeight: pm(260), marginTop: pm(gap.md), backgroundColor: colors.white },
  description: { padding: pm(gap.md) },
  attribute: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: pm(gap.md),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.divider,
  },
  label: { width: pm(80) },
  value: { flex: 1, alignItems: 'flex-end' },
  none: { ...font.small(pm, colors.textMuted), padding: pm(30), textAlign: 'center' },
}));
