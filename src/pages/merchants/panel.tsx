/*
 * Draws the merchant's own store panel: an expiry notice, a card with name, state and figures, and
 * a menu row leading to the store's information. It all comes from the one record in `state.item`,
 * whose fields may be missing, so each part either hides or falls back to empty text. The state
 * button and the menu row send events to the store, and after a switch the reloaded record redraws
 * the card.
 */
import Store from 'lucide-react-native/icons/store';
import { View } from 'react-native';
import { own } from '../../config/own';
import { definePage } from '../../runtime/definePage';
import { inSense } from '../../runtime/inSense';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { Button, Card, Divider, Line, Menu, MenuRow, Page } from '../common/views';
import { merchantLook } from './merchantLook';
import { NoticeStrip } from './NoticeStrip';
import { panelStore, type PanelProps } from './panel.store';

/**
 * Keyed by the record's `state`. A state without a colour hides the whole line of dot and text,
 * not just the dot.
 */
const stateColors: Record<string, string | undefined> = { open: '#07c160', pause: colors.accent };

/** The store stays as it is until a change has passed. */
const reviewNotes: Record<string, string | undefined> = {
  tocheck: '您提交的信息正在审核中',
  refuse: '您提交的信息未通过审核',
};

/**
 * Pairs of caption and record field. `as const` keeps the field names literal, so that
 * `store?.[field]` is type-checked and a misspelt field does not compile.
 */
const figures = [
  ['店铺销量', 'sales'],
  ['综合评分', 'score'],
  ['人均消费', 'avg_price'],
  ['用户评价', 'reviews_count'],
] as const;

/**
 * The button names the action and not the state: an open store offers 暂停营业, any other 开始营业,
 * matching the target that `changeState` works out. In the figures `??` replaces only null and
 * undefined, so sales of 0 are shown as "0" while a missing value leaves the place empty.
 * `end_date` is cut to ten characters, which is the year-month-day part of an ISO timestamp.
 */
function Layout({ state, on, t, pm }: PanelProps) {
  const styles = stylesFor(pm);
  const store = state.item?.data;
  const stateColor = own(stateColors, store?.state);
  // `accent` must follow the spread of `merchantLook`, or the shared red would replace the blue.
  // The menu row's note falls back to the general text for an `apply_state` other than `tocheck`
  // and `refuse`.
  return (
    <Page
      title="我的店铺"
      {...merchantLook}
      accent={colors.blue}
      isReady={state.ready}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
    >
      {store?.isSoonEnd && (
        <NoticeStrip value={store.soonEndTip} containerStyle={styles.notice} valueStyle={styles.noticeText} />
      )}
      <Card>
        {store && (
          <View style={styles.head}>
            <View style={styles.grow}>
              <View style={styles.row}>
                {store.is_own && <Line text="自营" style={styles.own} />}
                <Line text={store.name} style={styles.name} />
              </View>
              {stateColor && (
                <View style={styles.row}>
                  <View style={[styles.dot, { backgroundColor: stateColor }]} />
                  <Line text={store._state_display} style={font.caption(pm, stateColor)} />
                </View>
              )}
            </View>
            <Button
              caption={store.state === 'open' ? inSense('command', '暂停营业', t) : '开始营业'}
              size="small"
              onClick={on('State:onClick:changeState:')}
            />
          </View>
        )}
        <View style={styles.row}>
          {figures.map(([caption, field]) => (
            <View key={field} style={styles.figure}>
              <Line text={caption} style={styles.muted} />
              <Line text={String(store?.[field] ?? '')} style={font.largeBold(pm)} />
            </View>
          ))}
        </View>
        <Divider />
        <View style={styles.row}>
          <Line text="我的工具" style={[font.bodyBold(pm), styles.grow]} />
          <Line text={t('合作有效期至 ') + (store?.end_date?.slice(0, 10) ?? '')} style={styles.muted} />
        </View>
      </Card>
      <Menu>
        <MenuRow
          caption="店铺信息"
          note={reviewNotes[store?.apply_state ?? ''] ?? '前往更新店铺信息'}
          icon={Store}
          height={70}
          onClick={on('Info:onClick:changeInfo:')}
        />
      </Menu>
    </Page>
  );
}

/**
 * `noticeText` has a line height equal to the height of `notice`, so one line fills the strip and
 * is centred in it. In the title row `own` may not shrink but `name` may, so a long name gives way
 * and the badge keeps its full width.
 */
const stylesFor = makeStyles((pm) => ({
  grow: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs) },
  muted: font.caption(pm, colors.textMuted),
  notice: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    height: pm(30),
    paddingLeft: pm(gap.md),
    overflow: 'hidden',
    backgroundColor: '#fff9e8',
  },
  noticeText: { ...font.small(pm, colors.accent), lineHeight: pm(30), marginRight: pm(40) },
  head: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.md), marginBottom: pm(gap.xxl) },
  own: {
    ...font.tiny(pm, colors.white),
    flexShrink: 0,
    paddingHorizontal: pm(4),
    borderRadius: pm(3),
    backgroundColor: colors.red,
  },
  name: { ...font.heading(pm), flexShrink: 1 },
  dot: { width: pm(6), height: pm(6), borderRadius: pm(3) },
  figure: { flex: 1, alignItems: 'center', gap: pm(2) },
}));

export default definePage({
  slug: 'app_usedcar-qorstore_storecenter',
  title: '我的店铺',
  workflowStoreOptionsFactory: panelStore,
  Layout,
});
