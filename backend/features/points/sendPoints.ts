/*
 * Moves credit from one member to another. A chain of refusals runs before anything is written,
 * and its order decides which message the caller gets. Both changes of points then share one
 * transaction, so a failure on the receiving side also undoes the deduction.
 */
import { changePoints } from '../../payments/index.ts';
import { memberTable, Refused, siteuserTable, type Records } from '../../records/index.ts';
import { hideMobile, type Siteuser } from '../../records/siteusers.ts';
import { configOf } from '../configs/configOf.ts';

interface Transfer {
  from: number;
  to: Siteuser | null;
  credit: number;
}

const numberOf = (account: Siteuser | null) => hideMobile(account?.data.mobile ?? '');

export function sendPoints(records: Records, { from, to, credit }: Transfer): void {
  if (!configOf(records, 'qorcredit_allow_send_to_siteuser')) throw new Refused('暂未开放积分赠送');
  // The points come first: only who could send them learns whether a number is registered.
  if (records.ensure(memberTable, { siteuser_id: from }).data.credit < credit) throw new Refused('积分不足');
  if (!to) throw new Refused('该手机号尚未注册');
  if (to.id === from) throw new Refused('不能赠送给自己');
  const sender = numberOf(records.get(siteuserTable, from));
  records.transaction(() => {
    changePoints(records, from, { type: 'send', credit: -credit, remark: `赠送给好友 ${numberOf(to)}` });
    // The trim drops the space after the caption when there is no sender number to show.
    changePoints(records, to.id, { type: 'receive', credit, remark: `来自好友 ${sender}`.trim() });
  });
}
