/*
 * Offers the promoter program to the client: settings, summary, application, lists and
 * withdrawals. The settings and the summary are open to guests, the others need a member. The
 * methods only check the form of their arguments and pass the caller's own id on; whether an
 * application or withdrawal is acceptable is decided in the functions they call.
 */
import { z } from 'zod';
import { formAnswers } from '../../methods/formAnswers.ts';
import { arg, forAll, forMembers, listArgs, type Methods } from '../../methods/index.ts';
import { pendingMoney } from './commissions.ts';
import { applyAsPromoter } from './promoter.ts';
import { childTable, commissionTable, settingsTable, withdrawalTable } from './tables.ts';
import { requestWithdrawal } from './withdrawals.ts';

const LONGEST_ANSWERS = 10_000;

/**
 * A form left out becomes an empty object, so the required fields are still checked later. The
 * limit counts the characters of the whole JSON text, names included.
 */
const formdata = arg
  .optional(formAnswers)
  .transform((answers) => answers ?? {})
  .refine((answers) => JSON.stringify(answers).length <= LONGEST_ANSWERS, '填写的内容过长');

/**
 * Only the shape is settled here: 100.5 fails as no whole number, while -100 fits z.int and is
 * left to requestWithdrawal, as is the question of which account fields a withdraw_type needs.
 */
const withdrawalArgs = {
  money: arg.number(z.int('金额无效')),
  withdraw_type: z.string('请选择提现方式'),
  remark: arg.text,
  alipay_account: arg.text,
  alipay_name: arg.text,
  account_bank: arg.text,
  account_name: arg.text,
  account_number: arg.text,
};

/**
 * The level is a fixed condition beside the caller's own list arguments, so both lists share one
 * table.
 */
const listLevel = (level: 'first' | 'second') =>
  forMembers(listArgs, (kwargs, { generic }) => generic.list(childTable, kwargs, { level }));

export const methods = {
  'qorpsp_admin.get_settings': forAll({}, (_, { records }) => records.ensure(settingsTable)),

  'qorpsp_user.get_pshop_summary': forAll({}, (_, { records, caller }) => {
    const id = caller.siteuser?.id;
    if (!id) return { order_count: 0, user_count: 0, unpay_money: 0, hot_money: 0 };
    // Cancelled commissions stay in order_count but not in unpay_money. An order with several
    // lines counts once for each commission.
    return {
      order_count: records.count(commissionTable, { siteuser_id: id }),
      user_count: records.count(childTable, { promoter_id: id, level: 'first' }),
      unpay_money: pendingMoney(records, id),
      // A commission comes into the balance once it can't be lost any more, so nothing there is held back.
      hot_money: 0,
    };
  }),

  'qorpsp_user.apply': forMembers({ formdata }, (kwargs, { records, caller }) => {
    applyAsPromoter(records, caller.siteuser.id, kwargs.formdata);
    return { status: 'success' };
  }),

  'qorpsp_user.get_order_list': forMembers(listArgs, (kwargs, { generic }) => generic.list(commissionTable, kwargs)),
  'qorpsp_user.get_child_list': listLevel('first'),
  'qorpsp_user.get_child_child_list': listLevel('second'),

  'qorpsp_withdraw_user.list': forMembers(listArgs, (kwargs, { generic }) => generic.list(withdrawalTable, kwargs)),

  'qorpsp_withdraw_user.last_record': forMembers({}, (_, { records, caller }) => ({
    object: records.find(withdrawalTable, { siteuser_id: caller.siteuser.id }, ['-created', '-id']),
  })),

  'qorpsp_withdraw_user.apply': forMembers(withdrawalArgs, (request, { records, caller }) => ({
    status: 'success',
    object: requestWithdrawal(records, caller.siteuser.id, request),
  })),
} satisfies Methods;
