/*
 * Shows the order's form with its answers, read-only, in the style of the other cards. A form that
 * is missing or has no fields draws no card.
 */
import { colors, font, gap, makeStyles } from '../../../../runtime/looks';
import { usePage } from '../../../../runtime/pageContext';
import { ReadOnlyForm } from '../../../../widgets/form/ReadOnlyForm';
import { Card } from '../../views';
import type { OrderData } from '../orderRecords';

/** What the buyer answered to the shop's own questions at the checkout. */
export function FormCard({ order: { order_form, order_formdata } }: { order: OrderData }) {
  const { pm, t } = usePage();
  if (!order_form?.fields?.length) return null;
  return (
    <Card>
      <ReadOnlyForm form={order_form} formData={order_formdata} placeholder={t('无')} {...stylesFor(pm)} />
    </Card>
  );
}

/**
 * The keys are prop names of `ReadOnlyForm`, since the whole object is spread into it; a renamed
 * key would no longer reach the form.
 */
const stylesFor = makeStyles((pm) => ({
  containerStyle: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.lg) },
  labelTextStyle: font.small(pm, colors.textMuted),
  valueStyle: { flex: 1, minHeight: pm(26), alignItems: 'flex-end' },
  valueInputStyle: { ...font.small(pm, colors.textStrong), textAlign: 'right' },
}));
