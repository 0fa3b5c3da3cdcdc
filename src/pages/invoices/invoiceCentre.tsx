/*
 * Draws the invoice list, with state tabs above it and a bar for merging below. Both the bar and
 * the rows follow `state.openpiao`: in merge mode just the rows that can still be applied for are
 * drawn, and a tap marks a row instead of opening it. The store decides what a tap does; the
 * screen passes it the row.
 */
import { definePage } from '../../runtime/definePage';
import { redGradient } from '../../runtime/looks';
import { AccentTabs, BottomBar, Button, Page, PagedList } from '../common/views';
import { invoiceLook, type InvoiceRow } from './invoice';
import { InvoiceCard } from './InvoiceCard';
import { invoiceCentreStore, tabs, type InvoiceCentreProps } from './invoiceCentre.store';

/**
 * Entering and leaving merge mode use the same `model` action, which flips the flag, so the bar
 * must show the button that fits the current mode.
 */
function MergeBar({ state, on }: InvoiceCentreProps) {
  return state.openpiao ? (
    <BottomBar>
      <Button caption="取消" kind="quiet" width={70} height={36} onClick={on('View39:onClick:model:')} />
      <Button caption="确认合并开票" height={36} onClick={on('View38:onClick:openpiaos:')} />
    </BottomBar>
  ) : (
    <BottomBar>
      <Button caption="合并开票" color={redGradient} height={36} onClick={on('View40:onClick:model:')} />
    </BottomBar>
  );
}

function InvoiceCentreScreen(props: InvoiceCentreProps) {
  const { state, on } = props;
  // Opened for one order, the page changes its title and drops the tabs.
  const isOfOrder = Boolean(state.filters.data__order_uuid);
  const isDrawn = ({ data }: InvoiceRow) => !state.openpiao || data.state === 'toopen';
  // Rows that aren't drawn stay in the list, whose end asks for the next page; only the whole of it can be empty.
  const isEmpty = state.reachBottom && !state.items.some(isDrawn);
  // The first tab's own id is null, so positions serve as ids here. With `success` active the
  // value is 3, and a change to 3 hands `tabs[3]` to the action. `on` returns a handler, hence the
  // call at the end.
  const tabBar = (
    <AccentTabs
      tabs={tabs.map(({ name }, id) => ({ id, name }))}
      value={tabs.findIndex(({ id }) => id === state.activeTab)}
      onChange={(index: number) => on('View24:onClick:handleChangeTab:', { eventData: tabs[index] })()}
    />
  );
  return (
    <Page
      title={isOfOrder ? '查看订单发票' : '发票中心'}
      {...invoiceLook}
      scrolls={false}
      top={!isOfOrder && tabBar}
      bottom={<MergeBar {...props} />}
    >
      <PagedList
        list={isEmpty ? { ...state, items: [] } : state}
        rowHeight={62}
        renderItem={({ item }) =>
          !isDrawn(item) ? null : (
            <InvoiceCard
              row={item}
              isMerging={state.openpiao}
              onClick={on('View47:onClick:goHreforselect:', { eventData: item })}
            />
          )
        }
        empty="暂无发票"
        onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
        onRetry={on('PagedList:onRetry:retry:')}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorpiao_itemlist',
  title: '发票中心',
  workflowStoreOptionsFactory: invoiceCentreStore,
  Layout: InvoiceCentreScreen,
});
