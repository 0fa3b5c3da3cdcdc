/*
 * Builds the check-in page as a single scrolling list. The points banner, calendar, tab bar and
 * rewards form the list's header, and history records are its rows. The store's state decides
 * which button the banner offers and which tab is filled; taps go back to the store as named
 * events. The popups are placed beside the list, so they do not scroll with it.
 */
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { phrase } from '../../runtime/phrase';
import { Avatar, Banner } from '../common/account';
import { AccentTabs, Button, Card, Line, Page, PagedList } from '../common/views';
import { Calendar } from './Calendar';
import { checkInStore, type CheckInProps, type HistoryEntry } from './checkIn.store';
import { CheckInPopups } from './CheckInPopups';

const SKY = ['#ff7a45', '#ffe3d0'] as const;
const REWARD_GROUND = '#FFFAF7';

/**
 * The ids are the values `shownTab` can take; the tab bar hands them to `handleTabs`.
 */
const tabs = [
  { id: 'award', name: '连续签到奖励' },
  { id: 'record', name: '签到记录' },
] as const;

/**
 * Before the calendar has answered, `todayCheckin` is null and the check-in button shows, as it
 * does for false. The make-up button needs both a check-in today and `showAppend`. Points of 0
 * appear as "0", while a missing credit leaves the line empty.
 */
function Head({ state: { member, todayCheckin, showAppend }, on, pm }: CheckInProps) {
  const styles = stylesFor(pm);
  const pill = { size: 'small', width: 88, height: 30 } as const;
  return (
    <Banner tones={SKY} height={150} style={styles.head}>
      <View style={styles.row}>
        <Avatar picture={member?.data.siteuser_id__toone?._display_avatar} size={35} fop="e,100,100" />
        <View style={styles.wide}>
          <Line text="我的积分" style={font.caption(pm, colors.white)} />
          <Line text={String(member?.data.credit ?? '')} style={styles.points} />
        </View>
        <Button
          caption="签到规则"
          size="small"
          color={colors.white}
          textColor={colors.red}
          width={60}
          height={20}
          fontSize={10}
          onClick={on('View29:onClick:handleShowPopupDescription:')}
        />
      </View>
      <View style={styles.today}>
        {!todayCheckin && <Button {...pill} caption="立即签到" onClick={on('NativeButton1:onClick:checkin:')} />}
        {todayCheckin && showAppend && (
          <Button {...pill} kind="outlined" caption="立即补签" onClick={on('View32:onClick:handleShowPopupAppend:')} />
        )}
        <Line
          text={todayCheckin ? '今日已签到，明天再来吧' : '今日还未签到哦'}
          style={font.caption(pm, colors.textSoft)}
        />
      </View>
    </Banner>
  );
}

/**
 * A reward that cannot be claimed yet is still listed, only without its button. The button passes
 * the whole reward, from which the store takes the uuid to send and the summary for its question.
 */
function Rewards({ state, on, t, pm }: CheckInProps) {
  const styles = stylesFor(pm);
  return state.rewardRules.map((reward) => (
    <View key={reward.id} style={[styles.row, styles.reward]}>
      <View style={styles.wide}>
        <Line text={phrase(t, '连续签到 ${t1} 天', reward.data?.days)} style={font.bodyBold(pm)} />
        <Line text={reward.summary} style={styles.small} />
      </View>
      {reward.canApply && (
        <Button caption="领取" size="small" onClick={on('View44:onClick:reward:', { eventData: reward })} />
      )}
    </View>
  ));
}

function HistoryRow({ data }: HistoryEntry) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // Either remark may be null, so each falls back to an empty text before they are joined. If the
  // joined text is empty, the row says that nothing was earned.
  const earned = t(data.daily_reward_remark ?? '') + t(data.reward_remark ?? '');
  return (
    <Card top={gap.xs}>
      <View style={styles.row}>
        <Line text={data._type_display} style={[font.bodyBold(pm), styles.wide]} />
        <Line text={data.checkin_date} style={styles.small} />
      </View>
      <Line text={earned || '未获得奖励'} style={styles.small} />
    </Card>
  );
}

function Layout(props: CheckInProps) {
  const { state, on } = props;
  // One `PagedList` serves both tabs. For rewards it gets a copy of the state with no items and no
  // failure, and a small spacer as its empty view, so the history's rows, errors and empty notice
  // stay out of sight while pulling and scrolling keep working.
  const showsRewards = state.shownTab === 'award';
  // Kept in the header on both tabs, so that switching changes only what lies below the tab bar.
  const header = (
    <>
      <Head {...props} />
      <Calendar state={state} on={on} />
      <Card padding={0}>
        <AccentTabs tabs={tabs} value={state.shownTab} onChange={on('View62:onClick:handleTabs:')} />
        {showsRewards && state.rewardRules.length > 0 && (
          <View style={{ paddingBottom: props.pm(gap.md) }}>
            <Rewards {...props} />
          </View>
        )}
      </Card>
    </>
  );
  // The page itself must not scroll, since the list inside does. It waits for the list and the
  // member alike, and a failure of either fails the page. Its retry runs `load`, covering both,
  // while the list's own retry runs the list's `retry`.
  return (
    <Page
      title="签到"
      accent={colors.red}
      background={colors.pageGrey}
      scrolls={false}
      isReady={state.ready && state.member !== null}
      hasFailed={state.hasFailed || state.hasMemberFailed}
      onRetry={on('Page:onRetry:load:')}
    >
      <PagedList
        list={showsRewards ? { ...state, items: [], hasFailed: false } : state}
        empty={showsRewards ? <View style={{ height: props.pm(gap.xxl) }} /> : undefined}
        header={header}
        rowHeight={75}
        renderItem={({ item }) => <HistoryRow {...item} />}
        onRetry={on('PagedList:onRetry:retry:')}
        onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
      />
      <CheckInPopups {...props} />
    </Page>
  );
}

/**
 * The head's deeper bottom padding makes room for the calendar, whose frame is pulled up by a
 * negative margin. `today` takes the height that is left and sets its content at the bottom.
 */
const stylesFor = makeStyles((pm) => ({
  head: { padding: pm(gap.xl), paddingBottom: pm(28) },
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) },
  wide: { flex: 1 },
  points: { height: pm(24), fontSize: pm(20), lineHeight: pm(24), fontWeight: 'bold', color: colors.white },
  today: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: pm(gap.xs) },
  reward: {
    marginTop: pm(gap.md),
    marginHorizontal: pm(gap.md),
    padding: pm(gap.md),
    borderRadius: pm(radius.small),
    backgroundColor: REWARD_GROUND,
  },
  small: font.caption(pm, colors.textMuted),
}));

/**
 * No `createStyles` is passed: the components here get their styles from `stylesFor` with the
 * page's `pm`.
 */
export default definePage({
  slug: 'app_usedcar-qorcheckin_checkin',
  title: '签到',
  template: 803411,
  workflowStoreOptionsFactory: checkInStore,
  Layout,
});
