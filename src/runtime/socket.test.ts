/*
 * Steps the socket controller and its tasks through connections, losses and heartbeats with fake
 * timers, a fake WebSocket and a stubbed Api.fetch. The stubs record sockets and session requests,
 * which the tests count. A test sets sessionStatus to have the announcement refused, and calls
 * setAppState to move the app in and out of sight. Each test builds its own controller, so no
 * connection carries over.
 */
import { AppState, type AppStateStatus } from 'react-native';
import { Api } from '../net/api';
import { SocketController, SocketTask } from './socket';

const options = { pappSlug: 'usedcar', pagetemplateId: 542954, datasetId: 418508 };

class FakeSocket {
  static OPEN = 1;
  static all: FakeSocket[] = [];
  readyState = 0;
  sent: string[] = [];
  onopen: ((event: object) => void) | null = null;
  onclose: ((event: object) => void) | null = null;
  onerror: ((event: object) => void) | null = null;
  onmessage: ((event: object) => void) | null = null;
  constructor(readonly url: string) {
    FakeSocket.all.push(this);
  }
  open() {
    this.readyState = 1;
    this.onopen?.({});
  }
  send(frame: string) {
    this.sent.push(frame);
  }
  /**
   * Raises no close event, as the controller has taken its handlers off before it calls this.
   */
  close() {
    this.readyState = 3;
  }
  /** As a browser tells a connection that broke: the error first, then the close. */
  break() {
    this.readyState = 3;
    // Both handlers are taken beforehand because the error handler makes the controller clear
    // them; the close is then told only if one is still attached.
    const { onerror, onclose } = this;
    onerror?.({});
    if (this.onclose) onclose?.({});
  }
}

let setAppState: (state: AppStateStatus) => void;
let sessions: Record<string, unknown>[];
let sessionStatus: string;

beforeEach(() => {
  jest.useFakeTimers();
  FakeSocket.all = [];
  sessions = [];
  sessionStatus = 'success';
  globalThis.WebSocket = FakeSocket as never;
  Api.fetch = async (_path, _kwargs, request) => {
    sessions.push(request?.params ?? {});
    return { data: { status: sessionStatus } };
  };
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_name, listener) => {
    // The controller registers its listener while connecting, so setAppState can be used only
    // after a start.
    setAppState = listener as typeof setAppState;
    return { remove: jest.fn() };
  });
});
afterEach(() => jest.useRealTimers());

test('the connection is announced, opened with the same id, and kept alive', async () => {
  const controller = new SocketController();
  expect(await controller.start(options)).toEqual({ status: 'success', message_type: 'websocket_started' });
  const [socket] = FakeSocket.all;
  expect(socket.url).toMatch(/^ws:.*\/ws\/ccode\/\?channel=ccode&papp_slug=usedcar&pagetemplate_id=542954&url=/);
  expect(socket.url).toContain(`connection_uuid=${sessions[0].connection_uuid}`);
  socket.open();
  await jest.advanceTimersByTimeAsync(20_000);
  // One beat at opening, one after 10 seconds and one after 20.
  expect(socket.sent).toEqual(['0', '0', '0']);
  expect(await controller.start(options)).toMatchObject({ message_type: 'websocket_already_started' });
});

test('a loss is followed by one new connection ten seconds later, however it was told', async () => {
  const controller = new SocketController();
  await controller.start(options);
  FakeSocket.all[0].open();
  FakeSocket.all[0].break();
  sessionStatus = 'error';
  await jest.advanceTimersByTimeAsync(10_000);
  // The first retry was announced but refused: two session requests, still one socket.
  expect([sessions.length, FakeSocket.all.length]).toEqual([2, 1]);
  sessionStatus = 'success';
  await jest.advanceTimersByTimeAsync(10_000);
  // The extra 30 seconds show that no further retry follows a successful one.
  await jest.advanceTimersByTimeAsync(30_000);
  expect([sessions.length, FakeSocket.all.length]).toEqual([3, 2]);
});

test('out of sight there is no connection, and no close is told', async () => {
  const controller = new SocketController();
  const onClose = jest.fn();
  controller.addCallback('close', onClose);
  await controller.start(options);
  FakeSocket.all[0].open();
  setAppState('background');
  expect(FakeSocket.all[0].readyState).toBe(3);
  // Long enough for several retries, had the move to the background scheduled one.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(FakeSocket.all).toHaveLength(1);
  setAppState('active');
  // Advancing by zero lets the pending promises of the new start finish.
  await jest.advanceTimersByTimeAsync(0);
  expect(FakeSocket.all).toHaveLength(2);
  expect(onClose).not.toHaveBeenCalled();
});

test('pushed messages reach the callbacks of open tasks, at most five', async () => {
  const controller = new SocketController();
  const task = new SocketTask(options, controller);
  const callbacks = Array.from({ length: 6 }, () => jest.fn());
  for (const callback of callbacks) task.onMessage(callback);
  task.onMessage(callbacks[5]);
  await jest.advanceTimersByTimeAsync(0);
  const [socket] = FakeSocket.all;
  socket.open();
  for (const data of ['0', 'push:{broken', 'push:{"a":1}']) socket.onmessage?.({ data });
  // The sixth callback pushed out the first, and adding it again changed nothing. The heartbeat
  // and the broken JSON reach nobody, so the other five have one call each.
  expect(callbacks.map((callback) => callback.mock.calls)).toEqual([[], ...Array(5).fill([[{ data: { a: 1 } }]])]);

  task.send('act', { n: 1 });
  expect(socket.sent.at(-1)).toBe(
    'send:{"pagetemplate_id":542954,"dataset_id":418508,"action":"act","kwargs":{"n":1}}',
  );
  task.close();
  socket.onmessage?.({ data: 'push:{}' });
  expect(callbacks[5]).toHaveBeenCalledTimes(1);
  // Closing the task removed its callbacks but left the shared socket open.
  expect(socket.readyState).toBe(1);
});
