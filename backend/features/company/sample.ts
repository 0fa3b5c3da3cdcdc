/*
 * Fills the company's tables with a guarantee, common questions and the company's own name and
 * phone. The last row matters beyond display: contracts take their second signer from it and are
 * refused without it.
 */
import type { Seeder } from '../../sample/seeder.ts';
import { questionTable, companyConfigTable, guaranteeTable } from './tables.ts';

/**
 * Pairs of a question in plain text and its answer in HTML, added in this order.
 */
const questions = [
  [
    '卖车需要准备哪些资料？',
    '<p>请准备好行驶证、机动车登记证书、车主身份证和有效的交强险保单。资料齐全时，当天就能完成评估与签约。</p>',
  ],
  [
    '车辆评估要多久，收费吗？',
    '<p>到店评估约 40 分钟，上门评估约 1 小时，均不收取费用。评估师会当面说明每一处扣分的原因。</p>',
  ],
  [
    '卖车要付服务费吗？',
    '<p>提交申请不收费。审核通过后，我们会告诉您上架所需的服务费，付款后车辆即上架。上架前可以申请退款，退回您的余额。</p>',
  ],
  ['成交后多久能收到车款？', '<p>签约并办理过户后，车款在 1 个工作日内转入车主本人的银行账户。</p>'],
  [
    '车还有贷款没还清，可以卖吗？',
    '<p>可以。我们会先协助您结清贷款、解除抵押，所垫付的金额从车款中扣除，并在合同中逐项写明。</p>',
  ],
  [
    '买到的车有问题怎么办？',
    '<p>每台车都附有检测报告。交车后无论何时发现报告之外的重大事故、火烧或泡水，都可以全额退车。</p>',
  ],
  ['可以异地购车吗？', '<p>可以。您可以在任意门店看车，我们负责物流托运，并提供过户和上牌所需的全部手续。</p>'],
];

const remark =
  '每台在售车辆都经过 218 项检测，报告随车公开。交车后无论何时发现重大事故、火烧或泡水，都可全额退车；发动机、变速箱与三电系统享 30 天保修。过户、上牌与保险由门店专人协助办理，费用在签约前逐项列明。';

export function seedCompany(seeder: Seeder): void {
  seeder.add(guaranteeTable, {
    name: '车辆保障',
    remark,
    img1: 'guarantee/process.svg',
    img2: 'guarantee/promise.svg',
  });
  for (const [name, answer] of questions) seeder.add(questionTable, { name, answer });
  // The contract tests expect this name as the other signer.
  seeder.add(companyConfigTable, { name: 'Rovaly', mobile: '13800000100' });
}
