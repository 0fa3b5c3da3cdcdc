import { definePage } from '../../runtime/definePage';
import { priceformat } from '../../runtime/filters';
import { colors } from '../../runtime/looks';
import { LedgerRow } from '../common/ledger/LedgerRow';
import { LedgerTotal } from '../common/ledger/LedgerTotal';
import { Page, PagedList, SectionHeading } from '../common/views';
import { growthHistoryStore, SIGN_MAP, type GrowthHistoryProps, type GrowthRecord } from './growthHistory.store';

const renderItem = ({ item: { created, data } }: { item: GrowthRecord }) => (
  <LedgerRow
    title={data._type_display}
    remark={data.remark}
    created={created}
    amount={(SIGN_MAP[data.type ?? ''] ?? '') + priceformat(data.growth, 'float')}
  />
);

function Layout({ state, on }: GrowthHistoryProps) {
  const member = state.member?.data;
  return (
    <Page title="成长值记录" accent={colors.red} headerColor={colors.redTint} background={colors.white} scrolls={false}>
      <PagedList
        list={state}
        rowHeight={75}
        renderItem={renderItem}
        header={
          <>
            <LedgerTotal
              caption="我的成长值"
              avatar={member?.siteuser_id__toone?._display_avatar}
              total={member?.growth}
            />
            <SectionHeading text="成长值明细" />
          </>
        }
        onRetry={on('PagedList:onRetry:retry:')}
        onRefresh={on('ScrollView1:onRefresherRefresh:refresh:')}
        onEnd={on('ScrollView1:onScrollToLower:reachbottom:')}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorcard_growthhistory',
  title: '成长值记录',
  workflowStoreOptionsFactory: growthHistoryStore,
  Layout,
});
