import type { ReactNode } from 'react';
import { Button, EmptyNotice, Page, Unanswered } from '../../common/views';
import { promoterLook } from '../promoterLook';
import type { CentreProps } from './centre.store';
import type { Standing, StandingState } from './standing';
import { StandingBanner } from './StandingBanner';
import { StandingNotice } from './StandingNotice';

interface Props {
  state: StandingState;
  /** The page's bindings, of which it needs those to `standingActions`. */
  on: CentreProps['on'];
  title: string;
  /** The banner stands in place of the header. */
  isHeadless?: boolean;
  /** The standing in which the page shows its children. In any other it tells where the user stands. */
  shownWhen: Standing;
  children: ReactNode;
}

const headless = { hiddenStatusBar: true, hiddenHeader: true };

export function StandingPage({ state, on, title, isHeadless, shownWhen, children }: Props) {
  function content() {
    if (!state.siteuserLoaded) return <Unanswered hasFailed={state.hasFailed} onRetry={on('Page:onRetry:init:')} />;
    if (!state.member) {
      return (
        <EmptyNotice text="您尚未登录，点击前往登录" top={60}>
          <Button caption="前往登录" width={100} height={36} onClick={on('View106:onClick:login:')} />
        </EmptyNotice>
      );
    }
    if (state.pshopStateDisplay === shownWhen) return children;
    return (
      <StandingNotice
        standing={state.pshopStateDisplay}
        link={(page) => on('View142:onClick:goToHref:', { eventData: page })}
      />
    );
  }

  return (
    <Page
      title={title}
      {...promoterLook}
      theme={isHeadless ? 'dark' : 'default'}
      header={{ systemBottomBarStyleType: 'translucent', ...(isHeadless && headless) }}
      isRefreshing={state.refresherTriggered}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
    >
      <StandingBanner state={state} isTall={isHeadless} onLogin={on('View114:onClick:login:')} />
      {content()}
    </Page>
  );
}
