/*
 * Checks how a region code becomes a name and how recognised text is merged into the address form.
 * The table covers codes given as text and as a number, of two, six and nine digits, and codes
 * without a name, null among them. The form tests show which side wins when both have a value.
 */
import { adcodeNames } from './adcodeNames';
import { fillForm, recognisedRegion } from './recognition';

test.each([
  ['110101', '北京市 市辖区 东城区'],
  [450311, '广西壮族自治区 桂林市 雁山区'],
  ['45', '广西壮族自治区'],
  ['460400100', '海南省 儋州市 那大镇'],
  ['532331', '云南省 楚雄彝族自治州 禄丰县'],
  ['460400', undefined],
  [null, undefined],
])('the code %p names %p', (code, name) => expect(adcodeNames.get(code)).toBe(name));

test('what was typed stays, and the region is replaced', () => {
  const found = { person: '张三', phonenum: '13912345678', detail: '东四十条8号', county_code: '110101' };
  expect(fillForm({ name: '王姐', adcode: '540102' }, found)).toEqual({
    name: '王姐',
    sex: 'female',
    mobile: '13912345678',
    detail: '东四十条8号',
    adcode: '110101',
    address: '北京市 市辖区 东城区',
  });
});

test('an unknown code changes neither the form nor the picker', () => {
  expect(fillForm({ adcode: '540102' }, { county_code: '710101' })).toEqual({ adcode: '540102' });
  expect(recognisedRegion({ county_code: '710101' })).toBeNull();
});
