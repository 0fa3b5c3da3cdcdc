import { mediaItem } from '../../sample/pictures.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { cities } from '../stores/sample.ts';
import { questionTable, companyConfigTable, guaranteeTable, advertisementTable } from './tables.ts';

const questions = [
  [
    '卖车需要准备哪些资料？',
    '<p>请准备好行驶证、机动车登记证书、车主身份证和有效的交强险保单。资料齐全时，当天就能完成评估与签约。</p>',
  ],
  [
    '车辆评估要多久，收费吗？',
    '<p>到店评估约 40 分钟，上门评估约 1 小时，均不收取费用。评估师会当面说明每一处扣分的原因。</p>',
  ],
  ['成交后多久能收到车款？', '<p>签约并办理过户后，车款在 1 个工作日内转入车主本人的银行账户。</p>'],
  [
    '车还有贷款没还清，可以卖吗？',
    '<p>可以。我们会先协助您结清贷款、解除抵押，所垫付的金额从车款中扣除，并在合同中逐项写明。</p>',
  ],
  [
    '买到的车有问题怎么办？',
    '<p>每台车都附有检测报告。交车后 7 天内发现报告之外的重大事故、火烧或泡水，可以全额退车。</p>',
  ],
  ['可以异地购车吗？', '<p>可以。您可以在任意门店看车，我们负责物流托运，并提供过户和上牌所需的全部手续。</p>'],
];

const remark =
  '每台在售车辆都经过 218 项检测，报告随车公开。交车后 7 天内如发现重大事故、火烧或泡水，可全额退车；发动机、变速箱与三电系统享 30 天保修。过户、上牌与保险由门店专人协助办理，费用在签约前逐项列明。';

export function seedCompany(seeder: Seeder): void {
  seeder.add(guaranteeTable, {
    name: '车辆保障',
    remark,
    img1: 'guarantee/process.svg',
    img2: 'guarantee/promise.svg',
  });
  for (const [name, answer] of questions) seeder.add(questionTable, { name, answer });
  seeder.add(companyConfigTable, { name: 'Rovaly', mobile: '4000000100' });

  const home = cities[0];
  const offers = [
    [
      '合作驾校',
      'school',
      '<h3>一人一车，随到随学</h3><p>科目二、科目三均由固定教练带教，练车时间在手机上自由预约。拉萨市区免费接送。</p><ul><li>C1 / C2 同价报名</li><li>补考不另收培训费</li><li>外地学员提供住宿</li></ul>',
    ],
    [
      '汽车物流',
      'transport',
      '<h3>门到门托运，全程可查</h3><p>覆盖全国主要城市，装车前后逐处拍照存档，全程投保。下单后 24 小时内安排取车。</p><ul><li>板车直达，中途不换车</li><li>到付或预付均可</li></ul>',
    ],
    [
      '分期购车',
      'instalment',
      '<h3>首付低至 10%</h3><p>支持 12 至 48 期，审批最快 1 小时。提前还款不收违约金，所有费用在签约前列明。</p><ol><li>选好车辆与方案</li><li>提交资料，等待审批</li><li>到店签约，当天提车</li></ol>',
    ],
    [
      '合伙人招募',
      'partner',
      '<h3>与我们一起把好车带到更多城市</h3><p>我们提供车源、检测标准、培训与系统，您负责本地门店与服务。</p>',
    ],
  ];
  offers.forEach(([name, picture, body_text], type) => {
    seeder.add(advertisementTable, {
      name,
      type: (['key_0', 'key_1', 'key_2', 'key_3'] as const)[type],
      img_files: [mediaItem(`banner/${picture}.svg`, 960, 390)],
      body_img: '',
      body_text,
      is_show: type < 2,
      address: `${home.name}市${home.street}`,
      position: home.position,
      mobile: '4000000100',
    });
  });
}
