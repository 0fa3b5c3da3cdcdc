/*
 * Seeds the identity settings and sends the sample member one message for each page in
 * `invitations`, with a link to that page.
 */
import type { Seeder } from '../../sample/seeder.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { configTable } from './tables.ts';

const invitations = [
  ['qorbaidu_ocr_idcard', '拍照填写身份信息', '上传身份证正反面，信息自动填好。'],
  ['qorbaidu_ocr_vehicle', '拍照填写车辆信息', '上传行驶证主页和副页，卖车登记更省事。'],
  ['qorbaidu_ocr_business_ver', '企业用户请完成认证', '以公司名义买卖车辆，请先上传营业执照。'],
  ['qorbaidu_pnvs', '请完成实名认证', '实名认证后，看车、签约更放心。'],
];

export function seedIdentity(seeder: Seeder): void {
  const { records, member } = seeder;
  records.ensure(configTable);
  for (const [index, [page, name, description]] of invitations.entries()) {
    // The minute falls as the index rises, from 09:39 to 09:36, so the first invitation is the
    // newest. One digit allows ten at most.
    seeder.at(seeder.daysAgo(3, `09:3${9 - index}`), () =>
      sendMessage(records, member.siteuserId, { name, description, vykhref: `app_usedcar-${page}` }),
    );
  }
}
