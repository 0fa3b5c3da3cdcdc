/*
 * Exercises the network log through its public functions, with the save switch on for the length
 * of each test. The tests share one list and one counter, so the order inside the first one
 * matters.
 */
import { disableSaveLog, enableSaveLog } from './logStore';
import { addNetlog, clearNetlogs, getNetlogs, updateNetlog } from './netlog';

const request = { url: 'https://a.example/x', method: 'POST', headers: {}, body: {} };
const ids = () => getNetlogs().map(({ id }) => id);

test('keeps the last 100 requests while logs are saved, under numbers that never start again', () => {
  // With the switch off nothing is stored, and the caller gets no record to update.
  expect(addNetlog(request)).toBeUndefined();
  enableSaveLog();
  const first = addNetlog(request)!;
  for (let count = 2; count <= 105; count += 1) addNetlog(request);
  // Of 105 requests the first five have been dropped, which leaves 6 to 105.
  expect([ids().length, ids()[0], ids().at(-1)]).toEqual([100, 6, 105]);

  // Record 1 is already gone, and a late update must not bring it back.
  updateNetlog(first, { state: 'success' });
  expect(ids()[0]).toBe(6);
  clearNetlogs();
  // Clearing empties the list but leaves the counter at 105.
  expect(addNetlog(request)?.id).toBe(106);
  disableSaveLog();
});

test('never holds a token or a password, wherever it stands', () => {
  enableSaveLog();
  const record = addNetlog({
    url: 'https://a.example/x?siteuser_token=SECRET&page=1',
    method: 'POST',
    headers: { 'X-App-Token': 'SECRET', 'X-Lang': 'zh' },
    body: { username: 'li', password: 'SECRET', again: [{ newPassword1: 'SECRET' }], text: '{"token":"SECRET"}' },
  })!;
  updateNetlog(record, { response: { installation: { siteuser_token: 'SECRET', id: 7 } } });
  // Records of the earlier test may precede this one, so the newest is taken.
  const [kept] = getNetlogs().slice(-1);
  expect(JSON.stringify(kept)).not.toContain('SECRET');
  expect(kept).toMatchObject({
    url: 'https://a.example/x?siteuser_token=***&page=1',
    headers: { 'X-App-Token': '***', 'X-Lang': 'zh' },
    body: { username: 'li', password: '***' },
    response: { installation: { siteuser_token: '***', id: 7 } },
  });
  disableSaveLog();
});
