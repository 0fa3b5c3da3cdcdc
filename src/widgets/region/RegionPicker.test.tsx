/*
 * Tests the region lookup and the picker built on it against a small tree of two provinces. The
 * first tests turn a region into areas, the areas into one row per column, and the areas back into
 * a value. The last one plays two pickers through a failed request, a repeated one, picks and a
 * refused pick; its steps build on each other, so their order counts.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Api } from '../../net/api';
import type { Area } from './areaTree';
import { RegionPicker } from './RegionPicker';
import { columnsOf, findAreas, placesOf, QREGION_BASE, toRegionValue, type RegionValue } from './regionValue';

const area = (code: string, name: string, children?: Area[]): Area => ({ code, name, children });
/**
 * 宁波市 has no districts on purpose: the last test needs a city where no full choice is possible.
 */
const tree = [
  area('31', '上海市', [area('3101', '市辖区', [area('310101', '黄浦区'), area('310117', '松江区')])]),
  area('33', '浙江省', [
    area('3301', '杭州市', [area('330102', '上城区'), area('330106', '西湖区')]),
    area('3302', '宁波市', []),
  ]),
];
/**
 * With the code blank the three names decide, although the other fields still hold the start
 * region.
 */
const named = (value: string[]): RegionValue => ({ ...QREGION_BASE(), adcode: '', value });

// The numbers are the rows of province, city and district. 330106 gives [1, 0, 1]: the second
// province, its first city, that city's second district. An unknown district falls back to row 0
// of its city, an unknown province gives null.
test.each<[string, RegionValue, number[] | null]>([
  ['the start region', QREGION_BASE(), [0, 0, 1]],
  ['a code that wins over odd names', { ...named(['浙江', '杭州', '西湖']), adcode: '330106' }, [1, 0, 1]],
  ['three names', named(['浙江省', '杭州市', '西湖区']), [1, 0, 1]],
  ['a name that no district has', named(['浙江省', '杭州市', '江干区']), [1, 0, 0]],
  ['a code that no district has any more', { ...QREGION_BASE(), adcode: '310118' }, [0, 0, 0]],
  ['a code of no known province', { ...QREGION_BASE(), adcode: '990101' }, null],
])('the columns stand on %s', (_what, region, places) => {
  const areas = findAreas(tree, region);
  expect(areas && placesOf(tree, areas)).toEqual(places);
  // The way back: reading each column at its row must return the same areas.
  if (areas) expect(columnsOf(tree, places!).map((column, level) => column[places![level]])).toEqual(areas);
});

test('a region value leaves the city out of the address where the province is the city', () => {
  // Codes are filled up to six digits, 31 to 310000 and 3101 to 310100. 市辖区 is left out of the
  // address but stays in value and address_info.
  expect(toRegionValue(findAreas(tree, QREGION_BASE())!)).toEqual({
    type: 'qregion',
    value: ['上海市', '市辖区', '松江区'],
    code: ['310000', '310100', '310117'],
    adcode: '310117',
    postcode: '',
    name: null,
    address: '上海市松江区',
    summary: '上海市松江区',
    address_info: { province: '上海市', city: '市辖区', district: '松江区' },
  });
});

test('pickers share one request, repeat a failed one when opened, keep their own places, and a place just turned to is the one taken', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const request = jest
    .spyOn(Api, 'fetch')
    .mockRejectedValueOnce(new Error('网络错误'))
    .mockResolvedValue({ data: { status: 'success', object: tree } });
  const [first, second] = [jest.fn(), jest.fn()];
  await render(
    <>
      <RegionPicker label="所在地区" placeholder="选择地区" onChange={first} />
      <RegionPicker
        label="上牌城市"
        value={{ ...QREGION_BASE(), adcode: '990101', summary: '老地址' }}
        onChange={second}
      />
    </>,
  );
  expect(request).toHaveBeenCalledTimes(1);
  expect(screen.getByText('老地址')).toBeOnTheScreen();

  await fireEvent.press(screen.getByText('选择地区'));
  // The first request failed, so opening the picker asks again.
  expect(request).toHaveBeenCalledTimes(2);
  // Turning the province resets the columns after it to row 0, which is why 上城区 is taken.
  await fireEvent.press(screen.getByText('浙江省'));
  await fireEvent.press(screen.getByText('确定'));
  expect(first.mock.calls[0][0].summary).toBe('浙江省杭州市上城区');

  await fireEvent.press(screen.getByText('老地址'));
  await fireEvent.press(screen.getByText('确定'));
  // No province has the code 990101, so the picker opened on the start region, and confirming
  // takes that.
  expect(second.mock.calls[0][0].adcode).toBe('310117');

  // The placeholder is still there after a pick, because the test passes no value back.
  await fireEvent.press(screen.getByText('选择地区'));
  await fireEvent.press(screen.getByText('宁波市'));
  await fireEvent.press(screen.getByText('确定'));
  // 宁波市 leaves the district column empty, so confirming reports nothing and the count stays at 1.
  expect(first).toHaveBeenCalledTimes(1);
});
