/*
 * Runs a real backend on a free port, with its data in memory and `echo` as its one method, and
 * talks to its cloud-code socket. A connection must be announced by an action under its
 * connection_uuid before the socket opens. The tests cover one that was, one that was not, and raw
 * upgrades that are refused or broken off.
 */
import assert from 'node:assert/strict';
import { once } from 'node:events';
import { connect } from 'node:net';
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
  // This frame is dropped with a warning, which the mock keeps quiet. It gets no answer, so the
  // next message has to be the push for `echo`.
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

test('no refused upgrade ends the backend', async () => {
  const { port } = server;
  for (const path of ['//', '/nowhere', '/ws/ccode/']) {
    const client = connect(port, 'localhost');
    await once(client, 'connect');
    client.write(`GET ${path} HTTP/1.1\r\nHost: x\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n`);
    // A reset can surface as an error on the server's side of the connection. The backend runs in
    // this process, so an unhandled one would end the tests too.
    client.resetAndDestroy();
  }
  // An answer here shows that the backend outlived the resets. "//" can't be parsed as an address,
  // hence 404 and not 401.
  const refused = connect(port, 'localhost').end(
    'GET // HTTP/1.1\r\nHost: x\r\nConnection: Upgrade\r\nUpgrade: a\r\n\r\n',
  );
  assert.match(String((await once(refused, 'data'))[0]), /404/);
});
