/*
 * Takes a promoter's withdrawal from request to answer. A request is checked against the settings
 * and the balance, stored as `open` and deducted; an administrator's answer then turns it into
 * `done` or `closed` and messages the user. Both answers share one function, and only a refusal
 * pays the money back.
 */
import { changeBalance, payBack } from '../../payments/index.ts';
import { Refused, siteuserTable, type Records } from '../../records/index.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { settingsOf } from './promoter.ts';
import { withdrawalTable, type WithdrawType } from './tables.ts';

type AccountField = 'alipay_account' | 'alipay_name' | 'account_bank' | 'account_name' | 'account_number';

interface Request extends Partial<Record<AccountField | 'remark', string | null>> {
  /** In fen. */
  money: number;
  /**
   * Any string may arrive here; `requestWithdrawal` narrows it to a type that the settings offer.
   */
  withdraw_type: string;
}

/**
 * Types without an entry, `offline` and `wechat`, ask for no account details.
 */
const accounts: Partial<Record<WithdrawType, { fields: AccountField[]; refusal: string }>> = {
  alipay: { fields: ['alipay_account', 'alipay_name'], refusal: '请填写支付宝账号和名称' },
  bank: { fields: ['account_bank', 'account_name', 'account_number'], refusal: '请填写开户行、户名和银行卡号' },
};

/** The page sends the fields of every type; only those of the chosen one say where the money goes. */
function accountOf(request: Request, type: WithdrawType) {
  const { fields = [], refusal = '' } = accounts[type] ?? {};
  // A missing, null or blank field ends up empty and is refused below.
  const entries = fields.map((field) => [field, request[field]?.trim()] as const);
  if (entries.some(([, value]) => !value)) throw new Refused(refusal);
  return Object.fromEntries(entries);
}

/** The money leaves the balance at once, so that it can't be asked for twice. */
export function requestWithdrawal(records: Records, siteuser_id: number, request: Request) {
  const { withdraw_types, withdraw_min, withdraw_max } = settingsOf(records);
  const { money } = request;
  const remark = request.remark?.trim();
  const withdraw_type = withdraw_types.find((type) => type === request.withdraw_type);
  // The user must exist. The balance is in fen like `money`, so the two compare directly.
  const available = records.get(siteuserTable, siteuser_id)!.data.pshop_money;
  if (!remark) throw new Refused('请填写提现说明');
  if (money < withdraw_min) throw new Refused(`提现不能小于${withdraw_min / 100}元`);
  if (money > withdraw_max) throw new Refused(`提现不能超过${withdraw_max / 100}元`);
  if (money > available) throw new Refused('提现金额不能大于可提现余额');
  if (!withdraw_type) throw new Refused('不支持该提现方式');

  const account = accountOf(request, withdraw_type);
  // Created before the balance changes, because the entry in the balance quotes the new row's id.
  const withdrawal = records.create(withdrawalTable, { ...account, siteuser_id, money, withdraw_type, remark });
  changeBalance(records, siteuser_id, { type: 'withdraw', money, remark: `提现申请 ${withdrawal.id}` });
  return withdrawal;
}

function answer(records: Records, { uuid }: { uuid: string }, state: 'done' | 'closed', response_remark: string) {
  // Looking only for an `open` row lets a withdrawal be answered once; a second answer is refused
  // before any message is sent.
  const withdrawal = records.find(withdrawalTable, { uuid, state: 'open' });
  if (!withdrawal) throw new Refused('该提现已处理');
  const { siteuser_id, money } = withdrawal.data;
  sendMessage(records, siteuser_id, {
    message_type: 'account',
    name: state === 'done' ? '提现已打款' : '提现申请未通过',
    description:
      state === 'done'
        ? `您申请提现的${money / 100}元已打款，请注意查收。`
        : `您的提现申请未通过，${money / 100}元已退回余额。${response_remark}`,
    vykhref: 'app_usedcar-qorpsp_withdrawlist',
  });
  return records.update(withdrawalTable, withdrawal, { state, response_remark });
}

/** The administrator has sent the money. */
export const payWithdrawal = (records: Records, key: { uuid: string }, response = '') =>
  answer(records, key, 'done', response);

/**
 * Closing and paying back belong in one transaction, or a failure between them could leave a
 * closed request without its refund. `answer` goes first: it throws for a request already
 * answered, so the money can't come back twice.
 */
export const refuseWithdrawal = (records: Records, key: { uuid: string }, response: string) =>
  records.transaction(() => {
    const { id, data } = answer(records, key, 'closed', response);
    payBack(records, data.siteuser_id, { money: data.money, remark: `提现申请 ${id} 被拒绝，退回余额` });
  });
