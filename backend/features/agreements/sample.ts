import { readPrivacyPolicy, serviceTerms } from '../../http/pages.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { agreementTable } from './tables.ts';

const memberTerms = `<p>申请或使用 Rovaly 会员卡，即表示您同意以下约定。</p>
<h3>一、会员资格</h3>
<p>会员卡限本人使用，不得转让或出借。需要审核的会员卡自审核通过之日起生效，有效期以卡面显示为准。</p>
<h3>二、会员权益</h3>
<p>会员可以享受卡面列明的折扣、积分与服务。各项权益能否同时使用，以下单页面的说明为准。</p>
<h3>三、积分与余额</h3>
<p>积分不能兑换现金。订单退款时，因该订单获得的积分一并扣回。余额的每一笔变动都可以在明细中查询。</p>
<h3>四、变更与终止</h3>
<p>权益如有调整，我们会提前在应用内通知。账号注销后，会员卡及其权益随之终止。</p>`;

/** The page's header names the agreement, and only the dialog at the first start has the button that the end speaks of. */
const bodyOf = (html: string) =>
  html
    .replace(/<h2>.*?<\/h2>/, '')
    .split('<hr>')[0]
    .trim();

export function seedAgreements(seeder: Seeder): void {
  seeder.add(agreementTable, { type: 'member', name: '会员服务协议', description: memberTerms });
  seeder.add(agreementTable, { type: 'privacy', name: '隐私政策', description: bodyOf(readPrivacyPolicy()) });
  seeder.add(agreementTable, { type: 'service', name: '用户服务协议', description: bodyOf(serviceTerms) });
}
