/*
 * Sends members a message that leads to an identity page when something they do first calls for
 * it. Booking, registering a car and saving a company title act through rules after the write, and
 * a completed car order through a listener; all of them end in `invite`, which decides whether a
 * message is due.
 */
import { defineRules, memberTable, type Records, type RuleContext } from '../../records/index.ts';
import { carOrderCompleted } from '../carOrders/hooks.ts';
import { reservationTable } from '../carOrders/tables.ts';
import { titleTable } from '../invoices/tables.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { messageTable } from '../messages/tables.ts';
import { vehicleTable } from '../selling/tables.ts';

// No page leads to these: a message does, once, when somebody first has a use for one.

const invitations = {
  qorbaidu_pnvs: { name: '请完成实名认证', description: '实名认证后，看车、签约更放心。', isCheck: true },
  // These two pages only show what they have read.
  qorbaidu_ocr_idcard: { name: '识别身份证', description: '上传身份证照片，即可查看识别出的信息。识别结果不会保存。' },
  qorbaidu_ocr_vehicle: { name: '识别行驶证', description: '上传行驶证照片，即可查看识别出的信息。识别结果不会保存。' },
  qorbaidu_ocr_business_ver: {
    name: '企业用户请完成认证',
    description: '以公司名义买卖车辆，请先上传营业执照。',
    isCheck: true,
  },
};

/**
 * The annotation lets `isCheck` be read from entries that don't have it.
 */
function invite(records: Records, siteuser_id: number | undefined, page: keyof typeof invitations): void {
  const { name, description, isCheck }: { name: string; description: string; isCheck?: boolean } = invitations[page];
  const vykhref = `app_usedcar-${page}` as const;
  // The message itself is the record of having been invited, found by its link. Renaming a page
  // key would invite everybody again.
  if (!siteuser_id || records.find(messageTable, { siteuser_id, vykhref })) return;
  // Whoever is verified needs no invitation to a check, but still gets those to the reading pages.
  if (isCheck && records.find(memberTable, { siteuser_id })?.data.qorbaidu_is_identify) return;
  sendMessage(records, siteuser_id, { name, description, vykhref });
}

/**
 * Invites whoever makes the write, not the row's owner; without a siteuser nothing is sent.
 */
const inviteWriter =
  (page: keyof typeof invitations) =>
  (_row: unknown, { records, caller }: RuleContext) =>
    invite(records, caller.siteuser?.id, page);

export const invitationRules = {
  onBooking: defineRules(reservationTable, { afterWrite: inviteWriter('qorbaidu_pnvs') }),
  onRegisteringCar: defineRules(vehicleTable, { afterWrite: inviteWriter('qorbaidu_ocr_vehicle') }),
  onCompanyTitle: defineRules(titleTable, {
    afterWrite: (title, context) => {
      // Titles of any other type send nothing.
      if (title.data.type === 'unit') inviteWriter('qorbaidu_ocr_business_ver')(title, context);
    },
  }),
};

/** The contracts of a car that was handed over ask for an identity card. */
export const inviteBuyer = carOrderCompleted.on((records, { data }) =>
  invite(records, data.siteuser_id, 'qorbaidu_ocr_idcard'),
);
