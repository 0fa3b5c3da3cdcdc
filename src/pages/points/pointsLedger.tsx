/*
 * Draws the points ledger: the balance with its check-in and send buttons on top, the entries
 * below. The store's state goes whole to `LedgerPage` as the list, while `Layout` picks the member
 * and the two flags out of it. Taps, pulls and reaching the end go back to the store through `on`,
 * by the name of the action.
 */
import { View } from 'react-native';
import { own } from '../../config/own';
import { definePage } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import { colors, gap, redGradient } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { LedgerPage, LedgerRow, LedgerTotal } from '../common/ledger';
import { Button } from '../common/views';
import { pointsLedgerStore, type PointsEntry, type PointsLedgerProps } from './pointsLedger.store';

/**
 * A state is shown on a row only if it has a colour here, so a new one needs an entry.
 */
const stateColors: Record<string, string | undefined> = {
  active: colors.green,
  pending: '#ffc107',
  expired: colors.red,
};

function Entry({ item: { created, data } }: { item: PointsEntry }) {
  const { t } = usePage();
  const color = own(stateColors, data.state);
  // A missing credit counts as 0. Only the plus is added by hand, as a negative number brings its
  // own sign: 5 reads "+5", -5 reads "-5" and 0 reads "0".
  const credit = data.credit ?? 0;
  return (
    <LedgerRow
      title={data._type_display}
      remark={data.remark}
      notes={[dateformat(created, 'datetimeseconds'), t('有效期：') + t(data._end_date_display ?? '')]}
      amount={`${credit > 0 ? '+' : ''}${credit}`}
      state={color ? { caption: data._state_display, color } : undefined}
    />
  );
}

function Layout({ state, on, pm }: PointsLedgerProps) {
  // Undefined until the member has loaded, and the total with it.
  const member = state.member?.data;
  return (
    <LedgerPage
      title="积分记录"
      total={
        <LedgerTotal caption="我的积分" owner={state.member} total={member?.credit}>
          <View style={{ gap: pm(gap.sm) }}>
            {state.showCheckin && (
              <Button
                caption="立即签到"
                size="small"
                color={redGradient}
                width={75}
                onClick={on('View19:onClick:gotoCheckin:')}
              />
            )}
            {state.showSend && (
              <Button
                caption="赠送好友"
                kind="text"
                size="small"
                color={colors.accent}
                height={18}
                onClick={on('View20:onClick:gotoSend:')}
              />
            )}
          </View>
        </LedgerTotal>
      }
      heading="积分明细"
      list={state}
      rowHeight={91.5}
      renderItem={({ item }) => <Entry item={item} />}
      onRetry={on('PagedList:onRetry:retry:')}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
      onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
    />
  );
}

export default definePage({
  slug: 'app_usedcar-qorcredit_history',
  title: '积分记录',
  workflowStoreOptionsFactory: pointsLedgerStore,
  Layout,
});
