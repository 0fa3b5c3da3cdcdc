/*
 * Checks the reading of pasted addresses and the handling of the default address. The first test
 * calls `recogniseAddress` directly; the second goes through the named methods as a member and as
 * staff, and reads the table to see what they left.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { recogniseAddress } from './recogniseAddress.ts';
import { addressTable } from './tables.ts';

const { records, member, staff } = openTestBackend();

test('a pasted text is read in any order', () => {
  const cases = [
    ['卓玛 13912345678 西藏自治区拉萨市城关区北京中路12号', '卓玛|13912345678|540102|北京中路12号'],
    ['四川成都武侯区科华北路65号 3栋412，李明，139-1234-5678', '李明|13912345678|510107|科华北路65号 3栋412'],
    [
      '收货人：王姐\n手机号：+86 13912345678\n所在地区：北京市东城区\n详细地址：东四十条8号',
      '王姐|13912345678|110101|东四十条8号',
    ],
    ['上海市上海市松江区文汇路9号张三13912345678', '张三|13912345678|310117|文汇路9号'],
    ['甘孜州康定市东大街1号', '||513301|东大街1号'],
    ['拉萨市江苏路36号', '|||江苏路36号'],
    ['今天天气真不错', '|||'],
  ];
  // The four results are joined by "|", so an empty part still shows. "拉萨市江苏路36号" names a city but
  // no district, which leaves `county_code` empty while the street is still read.
  for (const [text, expected] of cases) {
    const { person, phonenum, county_code, detail } = recogniseAddress(text);
    assert.equal([person, phonenum, county_code, detail].join('|'), expected, text);
  }
});

test('at most one address is the default, and only its owner touches it', () => {
  const own = { siteuser_id: member.siteuserId };
  // Comparing ids rather than a count also shows which address won: the created one first, then
  // `other` once it is updated.
  const defaults = () => records.all(addressTable, { ...own, is_default: true }).map(({ id }) => id);
  const other = records.find(addressTable, { ...own, is_default: false })!;
  const formData = { ...other.data, is_default: true };

  const { object } = member.run('qoraddress_address_web.create', { formData });
  assert.deepEqual(defaults(), [object.id]);
  member.run('qoraddress_address_web.update', { id: other.id, formData });
  assert.deepEqual(defaults(), [other.id]);
  // Clearing the flag promotes no other address, so the member is left without a default.
  member.run('qoraddress_address_web.set_default', { uuid: other.uuid, is_default: false });
  assert.equal(member.run('qoraddress_address_web.get_default', {}).object, undefined);
  assert.equal(staff.attempt('qoraddress_address_web.delete', { addressbook_uuid: other.uuid }).status, 'error');
});
