/*
 * Lays out the centre for two kinds of people from the one centreStore. Without a member it shows
 * the visitor's view, or a banner until the first answer is in; with one it shows the user card,
 * the promotions and the member's cards.
 */
import { definePage } from '../../../runtime/definePage';
import { colors } from '../../../runtime/looks';
import { Banner } from '../../common/account';
import { Page } from '../../common/views';
import { centreStore, type CentreProps } from './centre.store';
import { centreBanner } from './centreBanner';
import { MemberCards } from './MemberCards';
import { PromotionStrip } from './PromotionStrip';
import { UserCard } from './UserCard';
import { VisitorView } from './VisitorView';

/** The banner reaches under the status bar, so there is neither title nor arrow. */
const frame = {
  title: '个人中心',
  theme: 'dark',
  headerColor: 'rgba(255,255,255,0)',
  header: { hiddenStatusBar: true, hiddenHeader: true },
  accent: colors.red,
} as const;

function Layout(props: CentreProps) {
  const { state, on } = props;
  // A null member means either no answer yet or a visitor, and siteuserLoaded tells the two apart.
  // The failure notice and its retry are passed on only in this branch, so a member keeps the
  // cards when a reload fails.
  if (!state.member) {
    return (
      <Page
        {...frame}
        top={!state.siteuserLoaded && <Banner {...centreBanner} />}
        isReady={state.siteuserLoaded}
        hasFailed={state.hasFailed}
        onRetry={on('Page:onRetry:init:')}
      >
        <VisitorView {...props} />
      </Page>
    );
  }
  return (
    <Page
      {...frame}
      top={
        <>
          <UserCard {...props} />
          <PromotionStrip {...props} />
        </>
      }
      isRefreshing={state.refresherTriggered}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
    >
      <MemberCards {...props} />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qoraccount_center',
  title: '个人中心',
  headerTextStyle: 'white',
  template: 543087,
  workflowStoreOptionsFactory: centreStore,
  Layout,
});
