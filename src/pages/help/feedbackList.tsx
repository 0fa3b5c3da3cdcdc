/*
 * Lists the user's feedback under a row of state tabs. The tabs, the list and the actions come
 * from feedbackListStore; this screen turns a record into captioned lines and places them in a
 * FeedbackCard, whose tap opens the detail.
 */
import { definePage } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import { colors } from '../../runtime/looks';
import { AccentTabs, Page, PagedList, ValueRow, settingsLook } from '../common/views';
import { FeedbackCard } from './FeedbackCard';
import { feedbackListStore, tabs, type FeedbackListProps } from './feedbackList.store';
import type { Feedback } from './records';

/**
 * The captions serve as React keys, so they must differ from one another. A record without a date
 * skips dateformat.
 */
const linesOf = ({ created, data }: Feedback) => [
  { caption: '反馈类型：', value: data.feedback_reason_uuid__toone?.data?.name },
  { caption: '反馈内容：', value: data.name },
  { caption: '反馈时间：', value: created && dateformat(created, 'datetime') },
];

function FeedbackListScreen({ state, on }: FeedbackListProps) {
  // `on` returns a handler, hence the extra call at the end. The id is made a string because
  // activeTab is one.
  const tabBar = (
    <AccentTabs
      tabs={tabs}
      value={state.activeTab}
      onChange={(id) => on('View44:onClick:handleChangeTab:', { eventData: { id: String(id) } })()}
    />
  );
  // The page itself doesn't scroll, so the tabs stay in place above the list.
  return (
    <Page title="我的反馈" {...settingsLook} headerColor={colors.white} scrolls={false} top={tabBar}>
      <PagedList
        list={state}
        rowHeight={130}
        renderItem={({ item }) => (
          <FeedbackCard feedback={item} onClick={on('View34:onClick:clickItem:', { eventData: item })}>
            {linesOf(item).map((line) => (
              <ValueRow key={line.caption} {...line} captionWidth={62} lines={1} />
            ))}
          </FeedbackCard>
        )}
        onRetry={on('PagedList:onRetry:retry:')}
        onRefresh={on('ScrollView2:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView2:onScrollToLower:handleScrollToLower:')}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorhelp_feedbacklist',
  title: '我的反馈',
  workflowStoreOptionsFactory: feedbackListStore,
  Layout: FeedbackListScreen,
});
