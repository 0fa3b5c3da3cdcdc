import { changePoints } from '../../payments/index.ts';
import { defineRules, memberTable, Refused, siteuserTable } from '../../records/index.ts';

/** What holds when staff keep the members' records. */
export const keptMemberRules = defineRules(memberTable, {
  derived: (member, { records, sees }) =>
    sees('siteuser_id') ? { image: records.related(member, 'siteuser_id', siteuserTable)?.data.avatar ?? null } : {},

  beforeWrite({ data, before }, { records, caller }) {
    const account = records.get(siteuserTable, data.siteuser_id);
    // The ledger is kept by account, so without one points could not be booked.
    if (!account && data.credit !== (before?.data.credit ?? 0)) throw new Refused('该会员还没有账号，不能调整积分');
    if (!caller.isStaff || !before || !account) return;
    if (account.id === caller.siteuser?.id && before.data.is_staff && !data.is_staff) {
      throw new Refused('不能取消自己的员工身份');
    }
    // The ledger must go on adding up to the points.
    changePoints(records, account.id, { type: 'system', credit: data.credit - before.data.credit, remark: '员工调整' });
    // The form shows the nickname in place of a missing name and sends it back, which is no naming.
    if (!before.data.name && data.name === account.data.nickname) return { name: before.data.name };
  },

  beforeDelete({ data }) {
    if (data.siteuser_id !== null) throw new Refused('该会员已有账号，不能删除');
  },
});
