/*
 * Checks that the reads of one page share a single request for the configuration, and that a
 * failure is not remembered. The path doubles as the key of the canned reply and of the recorded
 * requests.
 */
import { defineStore } from '../../../runtime/store';
import { openPage, openProxy } from '../testing';
import { choicesOf, loadPappConfig, readPappConfig, readPappEntry, type PappConfig } from './pappConfig';

const PATH = 'get/pagetemplate_web/get_pagetemplate_configs';
const types = [{ key: 'key_0', name: '新车' }];
/**
 * `dataset.tables` is there to be left out: the page's state must not receive it.
 */
const object = {
  'dataset.table.choices.car_info.car_type': types,
  'dataset.tables': [],
  'pagetemplate.slug': 'usedcar',
};

// Both actions start before the reply is there and share one promise, which the later
// `readPappEntry` calls reuse too. Those look up the dotted key, while `choicesOf` needs the
// dashed one.
test('a page asks once, and keeps the entries under keys without dots', async () => {
  const page = openPage(
    (vyk) => defineStore({ pappConfig: {} as PappConfig }, { loadPappConfig: loadPappConfig(vyk) }),
    {
      replies: { [PATH]: { object } },
    },
  );
  await Promise.all([page.fire('loadPappConfig'), page.fire('loadPappConfig')]);
  const { pappConfig } = page.state;
  expect(Object.keys(pappConfig)).toEqual(['dataset-table-choices-car_info-car_type', 'pagetemplate-slug']);
  expect([choicesOf(pappConfig, 'car_info', 'car_type'), choicesOf(pappConfig, 'car_info', 'sex')]).toEqual([
    types,
    [],
  ]);
  expect(await readPappEntry(page.vyk, 'pagetemplate.slug', '')).toBe('usedcar');
  expect(await readPappEntry(page.vyk, 'no.such', 'default')).toBe('default');
  expect(page.kwargsOf(PATH)).toEqual([{ pagetemplate_id: 542954 }]);
});

// The rejected promise is removed from the cache, so the second read sends a new request. An empty
// object counts as a configuration, not as a refusal.
test('a failed request is not kept', async () => {
  const page = openProxy({ replies: { [PATH]: new Error('offline') } });
  await expect(readPappConfig(page.vyk)).rejects.toThrow('offline');
  page.replies[PATH] = { object: {} };
  expect(await readPappConfig(page.vyk)).toEqual({});
});
