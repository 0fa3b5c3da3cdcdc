/*
 * Shows the wallet's balance above the list of its movements. The store's `state` goes whole to
 * `LedgerPage` as the list, and `renderItem` turns each record into a row. Retry, pull to refresh
 * and reaching the end go back to the store through `on`.
 */
import { own } from '../../config/own';
import { definePage } from '../../runtime/definePage';
import { dateformat, priceformat } from '../../runtime/filters';
import { redGradient } from '../../runtime/looks';
import { LedgerPage, LedgerRow, LedgerTotal } from '../common/ledger';
import { Button } from '../common/views';
import { balanceInYuan } from './balanceInYuan';
import { walletRecordsStore, type WalletItem, type WalletRecordsProps } from './walletRecords.store';

/**
 * Amounts arrive without a sign, so this table alone decides whether a row reads as income or
 * expense. A new type needs an entry here to show a caption and an amount.
 */
const PSHOP_WALLETITEM_TYPE: Record<string, { caption: string; sign: '+' | '-' } | undefined> = {
  orderitem: { caption: '分佣', sign: '+' },
  withdraw: { caption: '提现', sign: '-' },
  system: { caption: '充值', sign: '+' },
  refund: { caption: '退款', sign: '+' },
  system_deduct: { caption: '扣除', sign: '-' },
};

/**
 * A type outside the table leaves title and amount empty, since the direction of the money isn't
 * known then.
 */
function renderItem({ item: { type = '', money, remark, created } }: { item: WalletItem }) {
  const kind = own(PSHOP_WALLETITEM_TYPE, type);
  // The sign is put before the formatted text: a `withdraw` of 1000 becomes '-' followed by what
  // `priceformat` makes of 1000.
  const amount = kind ? kind.sign + priceformat(money, 'cnyint') : '';
  return (
    <LedgerRow
      title={kind?.caption}
      remark={remark}
      remarkLines={2}
      notes={[dateformat(created, 'datetime')]}
      amount={amount}
    />
  );
}

/**
 * The withdraw button needs a loaded member as well as the open switch.
 */
const Layout = ({ state, on }: WalletRecordsProps) => (
  <LedgerPage
    title="余额记录"
    total={
      <LedgerTotal caption="余额(元)" total={balanceInYuan(state.member)}>
        {state.member && state.qorconf.qorcharge_is_open_charge && (
          <Button
            caption="我要提现"
            size="small"
            color={redGradient}
            width={75}
            onClick={on('Withdraw:onClick:goToHref:', { eventData: 'qorpsp_withdraw' })}
          />
        )}
      </LedgerTotal>
    }
    heading="余额明细"
    list={state}
    rowHeight={75}
    renderItem={renderItem}
    onRetry={on('PagedList:onRetry:retry:')}
    onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
    onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
  />
);

export default definePage({
  slug: 'app_usedcar-qorcharge_walletitem',
  title: '余额记录',
  workflowStoreOptionsFactory: walletRecordsStore,
  Layout,
});
