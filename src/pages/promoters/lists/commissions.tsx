/*
 * Defines the page that lists a promoter's commissions, with tabs for the order states and a
 * notice about payout times above the rows. The rows come from the shared per-state store, bound
 * here to one backend method. Choosing a tab goes through the `refresh` binding for `activeTab`,
 * which the store turns into the filter of its request, and each row is handed to a
 * `CommissionCard`.
 */
import Info from 'lucide-react-native/icons/info';
import { View } from 'react-native';
import { definePage } from '../../../runtime/definePage';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { AccentTabs, Line } from '../../common/views';
import type { Commission } from './commission';
import { CommissionCard } from './CommissionCard';
import { ListPage } from './ListPage';
import { stateListStore } from './stateList.store';

/**
 * Each id except `default` is sent as the `data__state` filter, so it has to be a state the
 * backend knows. `default` sends an empty filter.
 */
const tabs = [
  { id: 'default', name: '全部' },
  { id: 'topay', name: '待付款' },
  { id: 'tosend', name: '待发货' },
  { id: 'send', name: '已发货' },
  { id: 'success', name: '已完成' },
  { id: 'cancel', name: '已关闭' },
];

const createStyles = makeStyles((pm) => ({
  notice: {
    height: pm(30),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(gap.xs),
    backgroundColor: colors.redTint,
  },
}));

export default definePage({
  slug: 'app_usedcar-qorpsp_order',
  title: '分销订单',
  workflowStoreOptionsFactory: stateListStore<Commission>('qorpsp_user.get_order_list'),
  createStyles,
  Layout: ({ state, on, pm, styles }) => (
    <ListPage
      title="分销订单"
      state={state}
      on={on}
      top={
        <>
          <AccentTabs tabs={tabs} value={state.activeTab} onChange={on('Tabs:input:refresh:activeTab')} />
          <View style={styles.notice}>
            <Info size={pm(10)} color={colors.red} />
            <Line text="已发货订单可以查看佣金预计到账时间" style={font.caption(pm, colors.textSecondary)} />
          </View>
        </>
      }
      rowHeight={160}
      renderItem={({ item }) => <CommissionCard commission={item} />}
    />
  ),
});
