import { definePage } from '../../runtime/definePage';
import { Page } from '../common/views';
import { landingStore } from './landing.store';
import { promoterLook } from './promoterLook';

/** Where an invitation link leads: through the login, and on to the home tab. */
export default definePage({
  slug: 'app_usedcar-qorpsp_sharetarget',
  title: '首页',
  workflowStoreOptionsFactory: landingStore,
  Layout: ({ state, on }) => (
    <Page
      title="首页"
      {...promoterLook}
      theme="dark"
      header={{ hiddenStatusBar: true, hiddenHeader: true }}
      isReady={state.siteuserLoaded}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
    />
  ),
});
