/*
 * Holds the life of a promoter on the user's account. pshop_open says that somebody has applied
 * and stays true from then on, while pshop_state moves from created to open or deactive. Applying
 * stores the answers and sets both; the administrator's decisions change the state alone and tell
 * the user.
 */
import { memberTable, Refused, siteuserTable, type Records, type Siteuser } from '../../records/index.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { settingsTable } from './tables.ts';

const captions: Record<string, string> = { created: '审核中', open: '正常运行', deactive: '禁用' };

export const settingsOf = (records: Records) => records.ensure(settingsTable).data;

export const promoterCaption = ({ data }: Siteuser) =>
  data.pshop_open ? (captions[data.pshop_state ?? ''] ?? '') : '未申请';

/**
 * Approval isn't enough: a closed account doesn't count as running either.
 */
export const isRunning = (records: Records, id: number) =>
  records.count(siteuserTable, { id, pshop_open: true, pshop_state: 'open', is_closed: false }) > 0;

/** The answers are kept together with the form that they were given to. */
export function applyAsPromoter(records: Records, siteuserId: number, answers: Record<string, unknown>): void {
  const account = records.get(siteuserTable, siteuserId)!;
  if (account.data.pshop_open) throw new Refused('您已提交过申请');
  const { apply_need_pform, apply_pform } = settingsOf(records);
  // Without a required form there are no fields to check, and an empty set of answers is saved.
  const form = apply_need_pform ? apply_pform : null;
  const fields = form?.fields ?? [];
  // With several gaps the last one is named: if name and city are both missing, the message asks
  // for the city.
  const missing = fields.findLast(({ key, required }) => required && !answers[key]);
  if (missing) throw new Refused(`字段 ${missing.label} 必须填写`);

  // Only the form's own fields are saved, with null for an optional one left empty; other keys in
  // the answers are dropped.
  records.update(memberTable, records.ensure(memberTable, { siteuser_id: siteuserId }), {
    pshop_form: form,
    pshop_formdata: Object.fromEntries(fields.map(({ key }) => [key, answers[key] ?? null])),
  });
  records.update(siteuserTable, account, { pshop_open: true, pshop_state: 'created' });
}

function decide(records: Records, id: number, pshop_state: string, name: string, description: string): void {
  const account = records.find(siteuserTable, { id, pshop_open: true });
  if (!account) throw new Refused('该用户尚未申请分销');
  // Repeating a decision changes nothing, and the user doesn't get the same message twice.
  if (account.data.pshop_state === pshop_state) return;
  // The state and the message about it are saved together or not at all.
  records.transaction(() => {
    records.update(siteuserTable, account, { pshop_state });
    sendMessage(records, id, { message_type: 'system', name, description, vykhref: 'app_usedcar-qorpsp_pshop' });
  });
}

/** The administrator's yes, to an application or to a promoter who was disabled. */
export const approvePromoter = (records: Records, siteuserId: number) =>
  decide(records, siteuserId, 'open', '分销申请已通过', '您已成为分销员，邀请好友下单即可获得佣金。');

/** No new users or commissions come of it; those that have arisen run their course. */
export const disablePromoter = (records: Records, siteuserId: number) =>
  decide(records, siteuserId, 'deactive', '分销功能已被禁用', '如有疑问，请联系客服处理。');
