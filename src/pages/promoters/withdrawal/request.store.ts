/*
 * Runs the form with which a promoter asks for a withdrawal. After login, init loads the account,
 * summary, settings and last request side by side; the settings give the types on offer, and the
 * last request fills in the account fields. Input is kept as text in formData until submit turns
 * the amount into fen, checks it against limits and balance, and sends it. The loaded copy of the
 * form tells typed values from loaded ones.
 */
import type { PageProps } from '../../../runtime/definePage';
import { colors } from '../../../runtime/looks';
import { phrase } from '../../../runtime/phrase';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../../runtime/store';
import { goToHref } from '../../common/account';
import { fillIn, newestOnly, onceAtATime, passesChecks, together, write } from '../../common/behaviours';
import { recordOf } from '../../common/records';
import {
  loadSettings,
  loadSummary,
  readAccount,
  type AccountState,
  type PromoterSettings,
  type PromoterSummary,
} from '../promoterLoads';
import { accountOf, fenOf, withdrawTypes, type AccountField, type Withdrawal, type WithdrawalData } from './withdrawal';

export type FormField = AccountField | 'money' | 'remark' | 'withdraw_type';

interface RequestState extends AccountState {
  summary: PromoterSummary | null;
  settings: PromoterSettings | null;
  last_withdraw: Withdrawal | null;
  formData: Record<FormField, string>;
  loaded: { formData: Record<FormField, string> };
  /** The enabled types. */
  range: { value: string; label: string }[];
  /** The loads have ended without the settings. */
  hasFailed: boolean;
}

type Context = StoreContext<RequestState>;

const emptyForm: RequestState['formData'] = {
  money: '',
  remark: '',
  withdraw_type: '',
  alipay_account: '',
  alipay_name: '',
  account_name: '',
  account_bank: '',
  account_number: '',
};

/**
 * The form and its loaded copy start out equal, so no field counts as typed yet.
 */
const initialState: RequestState = {
  member: null,
  siteuser: null,
  summary: null,
  settings: null,
  last_withdraw: null,
  formData: emptyForm,
  loaded: { formData: emptyForm },
  range: [],
  hasFailed: false,
};

export function requestStore(vyk: DarurVykProxy) {
  async function loadMember({ commit }: Context) {
    const { member, siteuser } = await readAccount(vyk);
    commit('setState', { 'state.member': member, 'state.siteuser': siteuser });
  }

  async function loadTypes(context: Context) {
    const settings = await loadSettings(vyk, context, '加载错误！');
    if (!settings) return;
    const { withdraw_type, withdraw_types } = settings.data ?? {};
    // The order is that of withdrawTypes, not of the settings: with bank and wechat enabled,
    // wechat comes first.
    const range = withdrawTypes
      .filter(({ value }) => withdraw_types?.includes(value))
      .map(({ value, label }) => ({ value, label }));
    const isOffered = (type?: string) => range.some(({ value }) => value === type);
    // The preset from the settings counts only if it is on offer. If it is offline while wechat
    // and bank are enabled, wechat is taken; with no type enabled it is ''.
    const preset = (isOffered(withdraw_type) ? withdraw_type : range[0]?.value) ?? '';
    context.commit('setState', { 'state.range': range });
    fillIn(context, { withdraw_type: preset });
    // The form is read again after fillIn, because the type that stands in it may have been
    // dropped from the settings since it was chosen. One that is still offered stays.
    if (!isOffered(context.state.formData.withdraw_type)) {
      context.commit('setState', { 'state.formData.withdraw_type': preset });
    }
  }

  async function loadLast(context: Context) {
    const last = recordOf<WithdrawalData>(await vyk.app.run('qorpsp_withdraw_user.last_record', {}));
    context.commit('setState', { 'state.last_withdraw': last });
    // Without a last request, or with one of a type that has no account, such as wechat, there are
    // no rows, and the fillIn below gets an empty object.
    const rows = accountOf(last?.data.withdraw_type)?.rows ?? [];
    const { formData, loaded } = context.state;
    // A new account that is being typed must not get the old one's holder.
    if (rows.some(({ field }) => formData[field] !== loaded.formData[field])) return;
    fillIn(context, Object.fromEntries(rows.map(({ field }) => [field, last?.data[field] ?? ''])));
  }

  const init = newestOnly(async (context: Context) => {
    // Without a login nothing is loaded and hasFailed stays as it was.
    if (!(await vyk.app.wxLogin())) return;
    context.commit('setState', { 'state.hasFailed': false });
    await together(loadMember(context), loadSummary(vyk, context), loadTypes(context), loadLast(context));
    // The settings alone decide whether the page has failed. A missing account or summary isn't
    // counted here; submit catches that.
    context.commit('setState', { 'state.hasFailed': !context.state.settings });
  });

  return defineStore(initialState, {
    init,
    onShow: init,
    goToHref: goToHref(vyk),

    handlePickerChange({ state, commit }, { data }: BoundEvent<object, { detail: { value: number } }>) {
      const type = state.range[data.detail.value];
      // The picker reports an index into range. One that points at no entry, as when range is
      // empty, changes nothing.
      if (type) commit('setState', { 'state.formData.withdraw_type': type.value });
    },

    handleChange: (
      { commitAt },
      { context, data }: BoundEvent<{ eventData: FormField }, { detail: { value: string } }>,
    ) => commitAt(`state.formData.${context.eventData}`, data.detail.value),

    submit: onceAtATime(async (context: Context) => {
      const { formData, settings, siteuser, summary } = context.state;
      if (!settings || !siteuser || !summary) {
        vyk.alert('提示', '加载错误！');
        // The page can't be pulled, and leaving it would lose the form.
        return init(context);
      }
      const money = fenOf(formData.money);
      const min = settings.data?.withdraw_min ?? 0;
      // Without a maximum the limit is Infinity, so that check passes for each amount.
      const max = settings.data?.withdraw_max ?? Infinity;
      const { rows = [], reminder = '' } = accountOf(formData.withdraw_type) ?? {};
      // Amounts are compared in fen. With 5000 in pshop_money and 1500 in hot_money, "35" becomes
      // 3500 and passes the balance check, while "35.01" becomes 3501 and doesn't. Types without
      // an account have no rows, and every holds for an empty list, so they need no account
      // fields.
      const isSound = passesChecks(vyk, [
        [formData.remark, '请填写提现说明'],
        [money >= min, phrase(vyk.t, '提现不能小于${t1}元', min / 100)],
        [money <= max, phrase(vyk.t, '提现不能超过${t1}元', max / 100)],
        [money <= (siteuser.pshop_money ?? 0) - (summary.hot_money ?? 0), '提现金额不能大于可提现余额'],
        [rows.every(({ field }) => formData[field]), reminder],
      ]);
      if (!isSound) return;

      await write(vyk, {
        // The order matters: money after the spread replaces the typed text with the number of
        // fen, so "12.5" is sent as 1250. Account fields filled in for another type go along too.
        send: () => vyk.app.run('qorpsp_withdraw_user.apply', { ...formData, money }),
        reload: () => init(context),
        async next() {
          // Awaiting the dialog keeps the page from changing before the user has seen the message.
          await vyk.showModal({
            title: '提示',
            content: '申请提交成功，请等待管理员处理',
            showCancel: false,
            confirmText: '确定',
            confirmColor: colors.link,
          });
          vyk.app.goToPappUrl('qorpsp_withdrawlist', {}, { redirectTo: true });
        },
      });
    }),
  });
}

export type RequestProps = PageProps<typeof requestStore>;
