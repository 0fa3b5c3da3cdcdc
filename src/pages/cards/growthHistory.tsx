/*
 * Shows the growth records as ledger rows under the member's total. The list state goes to the
 * ledger page whole, and retry, refresh and reaching the end are bound to the store's actions of
 * those names.
 */
import { own } from '../../config/own';
import { definePage } from '../../runtime/definePage';
import { dateformat, priceformat } from '../../runtime/filters';
import { LedgerPage, LedgerRow, LedgerTotal } from '../common/ledger';
import { growthHistoryStore, SIGN_MAP, type GrowthHistoryProps, type GrowthRecord } from './growthHistory.store';

/**
 * The sign comes from the record's type, not from the number: a `buy_cancel` gets '-' before its
 * formatted growth. A missing or unknown type leaves the amount without a sign.
 */
const renderItem = ({ item: { created, data } }: { item: GrowthRecord }) => (
  <LedgerRow
    title={data._type_display}
    remark={data.remark}
    notes={[dateformat(created, 'datetimeseconds')]}
    amount={(own(SIGN_MAP, data.type) ?? '') + priceformat(data.growth, 'float')}
  />
);

function Layout({ state, on }: GrowthHistoryProps) {
  return (
    <LedgerPage
      title="成长值记录"
      total={<LedgerTotal caption="我的成长值" owner={state.member} total={state.member?.data.growth} />}
      heading="成长值明细"
      list={state}
      rowHeight={75}
      renderItem={renderItem}
      onRetry={on('PagedList:onRetry:retry:')}
      onRefresh={on('ScrollView1:onRefresherRefresh:refresh:')}
      onEnd={on('ScrollView1:onScrollToLower:reachbottom:')}
    />
  );
}

export default definePage({
  slug: 'app_usedcar-qorcard_growthhistory',
  title: '成长值记录',
  workflowStoreOptionsFactory: growthHistoryStore,
  Layout,
});
