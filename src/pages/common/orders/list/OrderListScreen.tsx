/*
 * Lays out the order list: state tabs and the date bar fixed on top, order cards paged below.
 * Every input goes through `on` to the store, and the new state comes back as props. The page
 * itself does not scroll, since the list does.
 */
import { View } from 'react-native';
import { gap } from '../../../../runtime/looks';
import { AccentTabs, Page, PagedList } from '../../views';
import { orderLook } from '../orderLook';
import { DateBar } from './DateBar';
import { OrderCard } from './OrderCard';
import type { OrderListProps } from './orderList.store';

/**
 * The tab handler is built and called at once because the id is known only on the tap. `rowHeight`
 * is set apart from SummaryCard's height and margins, so a change there must be carried over here.
 */
export const OrderListScreen = ({ title, state, on, pm }: OrderListProps & { title: string }) => (
  <Page
    title={title}
    {...orderLook}
    scrolls={false}
    top={
      <View style={{ paddingHorizontal: pm(gap.xs) }}>
        <AccentTabs
          tabs={state.tabs}
          value={state.activeTab}
          background={orderLook.background}
          onChange={(id: string) => on('View27:onClick:handleChangeTab:', { eventData: { id } })()}
        />
        <DateBar
          start={state.start_time}
          end={state.end_time}
          onStart={on('VykappCloud3:input:chooseStartTime:')}
          onEnd={on('VykappCloud2:input:chooseEndTime:')}
          onReset={on('View31:onClick:reset:')}
        />
      </View>
    }
  >
    <PagedList
      list={state}
      rowHeight={156}
      renderItem={({ item }) => (
        <OrderCard order={item} onClick={on('View7:onClick:clickItem:', { eventData: item })} />
      )}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
      onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
      onRetry={on('PagedList:onRetry:retry:')}
    />
  </Page>
);
