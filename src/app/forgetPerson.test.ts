/*
 * Checks that whatever ends a login also empties what pages have left, while the device's own
 * entries stay. `forgetPerson` is registered once as the handler for a login's end, and the tests
 * then only change the installation or the site state, so they cover the noticing of an end as
 * well as the clearing. Each test starts with person 7 logged in.
 */
import type { ZstoreState } from '../config/appData';
import { getGlobalLocals } from '../net/globals';
import { deleteLoginData, setInstallation, setZstoreState } from '../net/installation';
import { onLoginEnd } from '../net/loginEnd';
import { pageStorage } from '../runtime/functions/pageStorage';
import { VykProxyBase } from '../runtime/proxy';
import { getAllGlobalLocals, setAllGlobalLocals } from '../webview/globalLocals';
import { miniStorage } from '../webview/miniStorage';
import { forgetPerson } from './forgetPerson';

onLoginEnd(forgetPerson);

const city = { code: '330100', name: '杭州市' };
const device = { company_id: 1, installation_id: 'device-1' };

function logIn(id: number, siteuser_token = `token-${id}`) {
  setInstallation({ ...device, siteuser_token });
  setZstoreState({ siteuser: { id } } as ZstoreState);
}

/**
 * The default proxy is made at the call, thus under the login of that moment; an older one can be
 * passed to act as a page of the former person.
 */
async function leaveTraces(vyk = new VykProxyBase({})) {
  vyk.setGlobalLocals('search_name', 'theirs');
  await vyk.setStorage('qorigft_invite_id', 'theirs');
}

/**
 * Values that are gone are filtered out, so an empty list means that both places are empty.
 */
const traces = async () =>
  [getGlobalLocals('search_name'), await pageStorage.getStorage('qorigft_invite_id')].filter(Boolean);

beforeEach(() => logIn(7));

test.each([
  ['a logout, or a refused token', () => setInstallation(device)],
  ['a site state without the user', () => setZstoreState({ siteuser: {} } as ZstoreState)],
  ['a reset', deleteLoginData],
  ['another login', () => logIn(8)],
])("%s leaves only what is the device's", async (_name, end) => {
  await leaveTraces();
  await pageStorage.setStorage('city', city);
  miniStorage.setItemSync('draft', 'theirs');
  setAllGlobalLocals({ draft: 'theirs' });
  end();
  expect(await traces()).toEqual([]);
  expect(miniStorage.infoSync().keys).toEqual([]);
  expect(getAllGlobalLocals().draft).toBeUndefined();
  expect(await pageStorage.getStorage('city')).toEqual(city);
});

test('what a guest has left outlasts their login, and a renewed token', async () => {
  // Undoes the login of `beforeEach`, so that the traces are a guest's. Going from nobody to
  // person 7, and then changing only the token, must not count as an end.
  deleteLoginData();
  await leaveTraces();
  logIn(7);
  logIn(7, 'renewed');
  expect(await traces()).toEqual(['theirs', 'theirs']);
});

test("a page of the former person can leave nothing any more, while the next one's can at once", async () => {
  // Must be made before the next login, while person 7 is still the one logged in.
  const former = new VykProxyBase({});
  logIn(8);
  await leaveTraces(former);
  expect(await traces()).toEqual([]);
  logIn(9);
  await leaveTraces();
  expect(await traces()).toEqual(['theirs', 'theirs']);
});
