/*
 * Seeds the advertisement table with four sample offers. The seeding function walks a constant
 * list, takes the pictures from the theme of an entry, and stores the entry's other fields as they
 * stand, with one phone number shared by all.
 */
import { mediaItem } from '../../sample/pictures.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { themes } from './pictures.ts';
import { advertisementTable } from './tables.ts';

/**
 * The type codes follow the order of the captions in `advertisementTable`, from key_0 for the
 * driving school to key_3 for partners. `as const` keeps each theme a literal, so that it can
 * index `themes`.
 */
const offers = [
  {
    theme: 'school',
    type: 'key_0',
    name: '云杉驾校 · C1 / C2 全年招生',
    body_text:
      '<h3>一人一车，随到随学</h3><p>科目二、科目三均由固定教练带教，练车时间在手机上自由预约。拉萨市区免费接送。</p><ul><li>C1 / C2 同价报名</li><li>补考不另收培训费</li></ul>',
    is_show: true,
    address: '拉萨市城关区格桑路120号',
    position: '91.148630,29.671204',
  },
  {
    theme: 'transport',
    type: 'key_1',
    name: '整车托运 · 全国主要城市直达',
    body_text:
      '<h3>门到门托运，全程可查</h3><p>覆盖全国主要城市，装车前后逐处拍照存档，全程投保。下单后 24 小时内安排取车。</p><ul><li>板车直达，中途不换车</li><li>到付，验车后再付款</li></ul>',
    is_show: true,
    address: '拉萨市城关区望湖路9号物流园',
    position: '91.102715,29.648932',
  },
  {
    theme: 'instalment',
    type: 'key_2',
    name: '分期购车',
    body_text:
      '<h3>首付低至 10%</h3><p>支持 12 至 48 期，审批最快 1 小时。提前还款不收违约金，所有费用在签约前列明。</p><h3>需要准备</h3><ol><li>本人身份证与驾驶证</li><li>近 6 个月的收入证明</li><li>用于还款的银行卡</li></ol>',
    is_show: false,
    address: '拉萨市云杉路18号',
    position: '91.132212,29.660361',
  },
  {
    theme: 'partner',
    type: 'key_3',
    name: '合伙人招募',
    body_text:
      '<h3>与我们一起把好车带到更多城市</h3><p>我们提供车源、检测标准、培训与系统，您负责本地门店与服务。</p><ul><li>不收加盟费，按成交分成</li><li>从微型展厅到大型卖场，均可申请</li></ul>',
    is_show: true,
    address: '拉萨市云杉路18号',
    position: '91.132212,29.660361',
  },
] as const;

export function seedOffers(seeder: Seeder): void {
  // The theme is split off because the table has no such field; it only leads to the files.
  for (const { theme, ...offer } of offers) {
    // File numbers start at 1 while the index starts at 0: the first slide of `school` is
    // offer/school-1.svg.
    seeder.add(advertisementTable, {
      ...offer,
      img_files: themes[theme].slides.map((_, index) => mediaItem(`offer/${theme}-${index + 1}.svg`, 960, 540)),
      body_img: `steps/${theme}.svg`,
      mobile: '400-000-0100',
    });
  }
}
