import type { DataRecord } from '../../common/records';

export type AccountField = 'alipay_account' | 'alipay_name' | 'account_bank' | 'account_name' | 'account_number';

export interface WithdrawalData extends Partial<Record<AccountField, string | null>> {
  /** In fen. */
  money?: number;
  withdraw_type?: string;
  _withdraw_type_display?: string;
  remark?: string;
  response_remark?: string;
  state?: 'open' | 'done' | 'closed';
  _state_display?: string;
}

export type Withdrawal = DataRecord<WithdrawalData>;

interface WithdrawType {
  value: string;
  label: string;
  /** Where the money goes, and what is said while any of it is missing. */
  account?: { rows: { field: AccountField; label: string; placeholder: string }[]; reminder: string };
}

export const withdrawTypes: WithdrawType[] = [
  { value: 'offline', label: '线下处理' },
  { value: 'wechat', label: '微信零钱(需关注公众号)' },
  {
    value: 'alipay',
    label: '支付宝提现',
    account: {
      rows: [
        { field: 'alipay_account', label: '支付宝账号', placeholder: '请输入支付宝账号' },
        { field: 'alipay_name', label: '支付宝名称', placeholder: '请输入支付宝名称' },
      ],
      reminder: '请填写支付宝账号和名称',
    },
  },
  {
    value: 'bank',
    label: '提现到银行卡',
    account: {
      rows: [
        { field: 'account_bank', label: '开户银行', placeholder: '请输入开户银行' },
        { field: 'account_name', label: '户名', placeholder: '请输入银行账户名称' },
        { field: 'account_number', label: '卡号', placeholder: '请输入银行账户卡号' },
      ],
      reminder: '请填写开户行、户名和银行卡号',
    },
  },
];

export const accountOf = (type?: string) => withdrawTypes.find(({ value }) => value === type)?.account;

/** The yuan at the start of a text, in whole fen. It goes by the digits, as 0.29 * 100 is less than 29. */
export function fenOf(text: string): number {
  const [, yuan = '', decimals = ''] = /^\s*\+?(\d*)(?:\.(\d*))?/.exec(text) ?? [];
  return Number(yuan + decimals.padEnd(2, '0').slice(0, 2));
}
