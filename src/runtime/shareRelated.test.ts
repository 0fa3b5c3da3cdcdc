/*
 * Checks that shareRelated makes equal related records one object without changing what the reply
 * says. The first two tests compare the result with a deep copy taken beforehand, since the call
 * replaces fields inside the reply itself.
 */
import { shareRelated } from './shareRelated';

const brand = (name: string) => ({ uuid: name, data: { name } });

test('rows share the records that they name, each with what came with it', () => {
  const reply = {
    objects: [
      { uuid: '1', data: { brand_uuid__toone: brand('晴岚'), series_uuid__toone: null } },
      { uuid: '2', data: { brand_uuid__toone: brand('晴岚') } },
      { uuid: '3', data: { brand_uuid__toone: brand('星槎') } },
      // The same brand, but shorter at the end of a longer way.
      { uuid: '4', data: { series_uuid__toone: { uuid: 's', data: { brand_uuid__toone: { uuid: '晴岚' } } } } },
    ],
  };
  const before = structuredClone(reply);
  const { objects } = shareRelated(reply);
  expect(objects).toEqual(before.objects);
  // Equal content would also hold without any sharing, so identity is checked as well.
  expect(objects[1].data.brand_uuid__toone).toBe(objects[0].data.brand_uuid__toone);
});

test('a full record is not replaced by a short copy that came the same way', () => {
  const short = { uuid: 's', data: { name: '店' } };
  const full = { uuid: 's', data: { name: '店', phone: '0571', tags: ['a'] } };
  // The short copy is remembered first, differs from the full one and gives way to it; the third
  // row's clone then finds the full record and is replaced by it.
  const reply = {
    objects: [short, full, structuredClone(full)].map((store) => ({ data: { store_uuid__toone: store } })),
  };
  const before = structuredClone(reply);
  const { objects } = shareRelated(reply);
  expect(objects).toEqual(before.objects);
  expect(objects[2].data.store_uuid__toone).toBe(objects[1].data.store_uuid__toone);
});

test('leaves what is no list of records as it is', () => {
  for (const reply of [null, undefined, 'text', 3, true, { status: 'success' }])
    expect(shareRelated(reply)).toBe(reply);
});
