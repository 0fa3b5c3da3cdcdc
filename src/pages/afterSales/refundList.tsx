/*
 * Shows refund requests as a paged list of cards below a row of tabs. The store's state goes whole
 * into PagedList, while taps, tab changes, refreshes and further pages travel back as named store
 * actions. A card reads everything from the request it is given, including the order and order
 * line joined to it.
 */
import { definePage } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import { font, gap } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';
import { GoodsPicture } from '../common/orders/GoodsPicture';
import { SummaryCard } from '../common/orders/list/SummaryCard';
import { StateBadge } from '../common/orders/StateBadge';
import { AccentTabs, Page, PagedList } from '../common/views';
import { afterSalesLook } from './afterSalesLook';
import { refundListStore } from './refundList.store';
import type { Refund } from './refundRecords';

/**
 * The order number, the picture and the name come from joined records that a request may lack.
 * Each gap falls back to empty text or no picture, so such a card still draws and can still be
 * clicked.
 */
function RefundCard({ refund: { created, data }, onClick }: { refund: Refund; onClick: () => void }) {
  const { pm, t } = usePage();
  // The empty object lets the destructuring run without an order line: product_image is then
  // undefined and product_name takes its default.
  const { product_image, product_name = '' } = data.orderitem_uuid__toone?.data ?? {};
  return (
    <SummaryCard
      heading={t('订单编号：') + (data.order_uuid__toone?.data?.order_id ?? '')}
      badge={<StateBadge caption={data._state_display} />}
      foot={dateformat(created) ?? ''}
      onClick={onClick}
    >
      <GoodsPicture image={product_image} mode="e,300,300" />
      <ZorbelcText numberOfLines={2} style={[font.small(pm), { flex: 1 }]}>
        {t(product_name)}
      </ZorbelcText>
    </SummaryCard>
  );
}

export default definePage({
  slug: 'app_usedcar-qororder_refundlist',
  title: '我的售后',
  template: 602888,
  workflowStoreOptionsFactory: refundListStore,
  // scrolls is false because PagedList reports the scroll events itself, among them the end of the
  // list that asks for more. In the tabs' onChange the id is known only at the moment of the
  // change, whereas on() takes its event data up front; so a handler is built for that one id and
  // called at once by the trailing brackets.
  Layout: ({ state, on, pm }) => (
    <Page
      title="我的售后"
      {...afterSalesLook}
      header={{ systemBottomBarStyleType: 'translucent' }}
      scrolls={false}
      top={
        <AccentTabs
          tabs={state.tabs}
          value={state.activeTab}
          onChange={(id: string) => on('View48:onClick:handleChangeTab:', { eventData: { id } })()}
        />
      }
    >
      <PagedList
        list={state}
        rowHeight={156}
        contentContainerStyle={{ paddingTop: pm(gap.xs) }}
        renderItem={({ item }) => (
          <RefundCard refund={item} onClick={on('View16:onClick:clickItem:', { eventData: item })} />
        )}
        onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
        onRetry={on('PagedList:onRetry:retry:')}
      />
    </Page>
  ),
});
