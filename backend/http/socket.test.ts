import assert from 'node:assert/strict';
import { once } from 'node:events';
import { after, before, test } from 'node:test';
import { WebSocket } from 'ws';
import { z } from 'zod';
import { forAll } from '../methods/index.ts';
import { startServer } from '../server.ts';
import { TestApp } from '../testing/client.ts';

let server: Awaited<ReturnType<typeof startServer>>;
let app: TestApp;
before(async () => {
  const methods = { echo: forAll({ n: z.number() }, (kwargs) => kwargs) };
  server = await startServer({
    port: 0,
    dataFile: ':memory:',
    content: { tables: [], rules: [], methods, seed: () => {} },
  });
  app = await TestApp.open(server);
});
after(() => server.close());

const open = (connection: string) =>
  new WebSocket(`${server.url.replace('http', 'ws')}/ws/ccode/?channel=ccode&connection_uuid=${connection}`);

test('an announced socket answers the heartbeat and pushes what an action led to', async (t) => {
  t.mock.method(console, 'warn', () => {});
  assert.equal((await app.post('ccode/create_websocket_session?connection_uuid=one')).status, 'success');
  const socket = open('one');
  await once(socket, 'open');
  socket.send('0');
  assert.equal(String((await once(socket, 'message'))[0]), '0');
  socket.send('send:not json');
  socket.send('send:{"action":"echo","kwargs":{"n":1}}');
  const [frame] = await once(socket, 'message');
  assert.match(String(frame), /^push:/);
  const { action, result } = JSON.parse(String(frame).slice('push:'.length));
  assert.deepEqual([action, result], ['echo', { n: 1 }]);
  socket.close();
});

test('a socket that nobody announced is refused', async () => {
  const [error] = await once(open('two'), 'error');
  assert.match(error.message, /401/);
});
