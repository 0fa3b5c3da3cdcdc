/*
 * Fills the sample member's address book through the same create call that the tests use, rather
 * than by writing rows directly. Two addresses are for other receivers and two for the member.
 */
import type { Seeder } from '../../sample/seeder.ts';

export function seedAddresses({ member }: Seeder): void {
  const own = { name: '林小满', mobile: member.mobile };
  const addresses = [
    {
      name: '次仁央宗',
      mobile: '13800000156',
      address: '西藏自治区阿里地区噶尔县',
      adcode: '542523',
      detail: '狮泉河镇文化路9号',
    },
    {
      name: '林晓',
      mobile: '13800000157',
      address: '四川省成都市武侯区',
      adcode: '510107',
      detail: '科华北路65号学生公寓3栋',
      tag: '学校',
    },
    {
      ...own,
      address: '西藏自治区拉萨市堆龙德庆区',
      adcode: '540103',
      detail: '柳梧大道18号创业大厦A座6层',
      tag: '公司',
    },
    {
      ...own,
      address: '西藏自治区拉萨市城关区',
      adcode: '540102',
      detail: '江苏路36号阳光小区2栋301室',
      tag: '家',
      is_default: true,
    },
  ];
  // Only the last one is a default, and as the table lists by descending id, it also comes first
  // in the list.
  for (const formData of addresses) member.run('qoraddress_address_web.create', { formData });
}
