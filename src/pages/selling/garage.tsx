/*
 * Draws the member's garage from the state of `garageStore`: either the tabs with a card for each
 * request, or an empty page whose button leads to `page6`. Refresh and retry are shared by both
 * forms and end in the same store action, 获取登录用户信息.
 */
import { definePage } from '../../runtime/definePage';
import { Button, EmptyNotice, Page, TabbedList } from '../common/views';
import { garageStore, type GarageProps } from './garage.store';
import { SaleCard } from './SaleCard';

function GarageScreen({ state, on, t, pm }: GarageProps) {
  const onRefresh = on('ScrollView1:onRefresherRefresh:handlePullRefresh:');
  const onRetry = on('Page:onRetry:获取登录用户信息:');

  // `show` is set only at the end of a load, and not at all when a tab's tap overtakes it, so
  // loaded items count by themselves.
  if (state.show || state.items.length > 0) {
    return (
      <Page title="我的车库" scrolls={false}>
        <TabbedList
          list={state}
          value={state.formData.data__sale_car_status}
          onTab={on('VykappCloud1:input:获取用户卖车记录:formData.data__sale_car_status')}
          rowHeight={160}
          renderItem={({ item }) => <SaleCard {...{ on, t, pm }} sale={item} />}
          onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
          {...{ onRefresh, onRetry }}
        />
      </Page>
    );
  }
  // A first load also ends up here, as `show` starts out false. `isReady` is false while a load
  // runs or after it failed, when nobody can say yet that the garage is empty.
  return (
    <Page
      title="我的车库"
      isReady={!state.isWaiting && !state.hasFailed}
      hasFailed={state.hasFailed}
      isRefreshing={state.refresherTriggered}
      {...{ onRefresh, onRetry }}
    >
      <EmptyNotice
        picture="car"
        text={`${t('如您期望卖车，可以点击下方的【卖车估价】')}\n${t('平台将为您评估当前车辆价格')}`}
      >
        <Button caption="卖车估价" width={240} onClick={on('View3:onClick:topage:', { eventData: 'page6' })} />
      </EmptyNotice>
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-order_list',
  title: '我的车库',
  template: 544469,
  workflowStoreOptionsFactory: garageStore,
  Layout: GarageScreen,
});
