/*
 * Shows the brand lists and passes taps on to the store. All drawing of brands and letters is left
 * to the shared `BrandList`.
 */
import { definePage } from '../../runtime/definePage';
import { BrandList } from '../common/brands/BrandList';
import { Page } from '../common/views';
import { brandSelectStore } from './brandSelect.store';

export default definePage({
  slug: 'app_usedcar-brand_select',
  title: '品牌选择',
  workflowStoreOptionsFactory: brandSelectStore,
  // A popular brand and one from the full list end in the same `topage` handler. The id has to go
  // as `eventData2`, the field that handler reads.
  Layout: ({ state, on }) => (
    <Page title="品牌选择" scrolls={false}>
      <BrandList
        lists={state}
        logoMode="e,128,128"
        onHotBrand={({ brand_id }) => on('View7:onClick:topage:', { eventData2: brand_id })}
        onBrand={({ brand_id }) => on('View22:onClick:topage:', { eventData2: brand_id })}
        onLetter={(letter) => on('View31:onClick:toggleLetter:', { eventData: letter })}
        isRefreshing={state.refresherTriggered}
        onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
      />
    </Page>
  ),
});
