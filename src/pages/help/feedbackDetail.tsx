/*
 * Shows one feedback in full, above a bar with a back button and, where it applies, one to close
 * the feedback. Loading, failure and refreshing are left to Page, which receives the store's
 * flags. FeedbackCard gives the frame, and this screen fills it with the reason, the text and the
 * pictures, with the creation time as its foot.
 */
import { definePage, type Styled } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import { colors, font, gap, makeStyles, redGradient } from '../../runtime/looks';
import { ZorbelcText } from '../../runtime/views';
import { PictureTiles } from '../common/pictures';
import { BottomBar, Button, Page, settingsLook } from '../common/views';
import { FeedbackCard } from './FeedbackCard';
import { feedbackDetailStore, type FeedbackDetailProps } from './feedbackDetail.store';

function FeedbackDetailScreen({ state, styles, on, t }: FeedbackDetailProps & Styled<typeof createStyles>) {
  const { item } = state;
  // Closing is offered in the state 'open' alone. While `item` is null the comparison is false as
  // well, so the bar then holds just the back button.
  const bar = (
    <BottomBar edge="shadow" height={48}>
      <Button caption="返回" kind="plain" size="small" onClick={on('View1:onClick:back:')} />
      {item?.data.state === 'open' && (
        <Button caption="关闭反馈" size="small" color={redGradient} onClick={on('View2:onClick:userMarkClosed:')} />
      )}
    </BottomBar>
  );
  // `item` starts as null, hence the guard around the card. Missing names and pictures become
  // empty values, so a partly filled record still draws, and a missing date never reaches
  // dateformat. headerColor stands after the spread so that it wins over one in settingsLook.
  return (
    <Page
      title="反馈"
      {...settingsLook}
      headerColor={colors.white}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      isRefreshing={state.refresherTriggered}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
      bottom={bar}
    >
      {item && (
        <FeedbackCard
          feedback={item}
          foot={<ZorbelcText style={styles.time}>{item.created && dateformat(item.created, 'datetime')}</ZorbelcText>}
        >
          <ZorbelcText numberOfLines={2} style={styles.reason}>
            {t(item.data.feedback_reason_uuid__toone?.data?.name ?? '')}
          </ZorbelcText>
          <ZorbelcText style={styles.text}>{t(item.data.name ?? '')}</ZorbelcText>
          <PictureTiles images={item.data.images ?? []} onOpen={on('View3:onClick:clickImage:')} />
        </FeedbackCard>
      )}
    </Page>
  );
}

const createStyles = makeStyles((pm) => ({
  reason: font.largeBold(pm),
  text: { ...font.body(pm, colors.textSoft), marginTop: pm(gap.xs) },
  time: { ...font.caption(pm, colors.textMuted), marginTop: pm(gap.md) },
}));

export default definePage({
  slug: 'app_usedcar-qorhelp_feedbackdetail',
  title: '反馈',
  workflowStoreOptionsFactory: feedbackDetailStore,
  createStyles,
  Layout: FeedbackDetailScreen,
});
