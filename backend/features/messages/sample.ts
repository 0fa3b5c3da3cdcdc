/*
 * Gives the sample member a history of notices, the oldest 60 days back, and then marks the older
 * messages as read. Each notice is sent under the seeder's time for its day, since `created` later
 * decides which ones count as read.
 */
import type { ListedPage } from '../../pageLink.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { sendMessage } from './sendMessage.ts';
import { messageTable } from './tables.ts';

/**
 * Taken from `sendMessage`, so the kinds follow the choices in the table.
 */
type Kind = Parameters<typeof sendMessage>[2]['message_type'];

const UNREAD_DAYS = 4;

/**
 * A notice without a description carries its whole text as `name`. Pages are given without their
 * 'app_usedcar-' prefix.
 */
const notices: [daysAgo: number, kind: Kind, name: string, description?: string, page?: ListedPage][] = [
  [
    60,
    'system',
    '欢迎加入 Rovaly',
    '欢迎加入 Rovaly！每台在售车辆都经过 218 项检测，报告随车公开，祝您早日找到心仪的座驾。',
  ],
  [58, 'account', '个性头像', '换一张喜欢的头像，让顾问和车友一眼认出您。', 'qoraccount_settings'],
  [55, 'activity', '新人礼券', '领券中心上新，养护用品下单前记得先领券。', 'qorcoupon_list'],
  [52, 'system', '交易安全提醒', '请通过平台支付定金和车款。工作人员不会向您索要验证码或密码。'],
  [48, 'car', '本周新到车源', '本周有一批一手家用车到店，均已完成检测。', 'page2'],
  [44, 'system', '门店营业时间调整为每天 9:00 至 19:00。'],
  [38, 'car', '看车小贴士', '看车时请留意轮胎生产日期、保养记录和随车钥匙数量，顾问会陪您逐项核对。'],
  [35, 'activity', '签到领积分', '每天签到都有积分，连续签到奖励更多。', 'qorcheckin_checkin'],
  [32, 'system', '服务协议更新', '我们更新了服务协议和隐私政策，欢迎查阅。', 'qorterms_list'],
  [29, 'car', '免费上门估价', '想卖车？填写车况，评估师会在一个工作日内与您联系。', 'page6'],
  [26, 'system', '系统维护已完成，感谢您的耐心等待。'],
  [23, 'activity', '合伙人招募', '推荐亲友买车卖车，成交即有奖励。', 'partner'],
  [20, 'car', '过户材料清单', '办理过户请带齐身份证、登记证书和行驶证，异地迁入另需居住证明。'],
  [17, 'account', '设置登录密码', '设置密码后，收不到短信时也能登录。', 'qoraccount_password'],
  [14, 'activity', '养护用品上新', '机油、滤芯和车载电器已上架商城。', 'qorprod_list'],
  [9, 'system', '客服服务时间延长至工作日 20:00。'],
  [7, 'car', '车辆对比', '拿不定主意？把收藏的车放在一起，配置差别一目了然。', 'page4'],
  [4, 'car', '长途出行提醒', '长途出行前请检查胎压、机油和防冻液。到店可免费做一次 12 项安全检查。'],
  [2, 'activity', '限时秒杀', '车载好物限时秒杀，数量有限，先到先得。', 'qorkill_seckilllist'],
];

export function seedMessages(seeder: Seeder): void {
  const { records, member } = seeder;
  for (const [daysAgo, message_type, name, description, page] of notices) {
    seeder.at(seeder.daysAgo(daysAgo, '21:30'), () => {
      // Without a page this stays undefined, and the message has no link.
      const vykhref = page && (`app_usedcar-${page}` as const);
      sendMessage(records, member.siteuserId, { message_type, name, description, vykhref });
    });
  }

  // The member has read all but the last days' messages, those that other features have sent too.
  const lastRead = seeder.daysAgo(UNREAD_DAYS);
  // The notice from 7 days ago is taken, the one from 2 days ago is not. Messages sent after this
  // point stay unread whatever their date.
  const read = records
    .all(messageTable, { siteuser_id: member.siteuserId })
    .filter(({ created }) => created < lastRead);
  seeder.at(lastRead, () => {
    for (const { uuid } of read) member.run('qoruser_message_user.mark_read', { uuid });
  });
}
