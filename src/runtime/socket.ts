/*
 * Holds one WebSocket to the backend and hands pushed messages to registered callbacks. A start
 * gets an address from createSession and opens a socket there; the socket's handlers then drive
 * the heartbeat, the callbacks and, after a loss, a timer that starts again with the last options.
 * Leaving the foreground closes the socket, and returning starts a new one. Tasks are thin handles
 * on a controller that remember only their own callbacks.
 */
import { AppState, type AppStateStatus, type NativeEventSubscription } from 'react-native';
import { appConfigBase, asyncGetRootUrl } from '../config/appConfig';
import { Api } from '../net/api';
import { getInstallation } from '../net/installation';
import { buildParamsString, generateUUID } from '../net/query';
import { dateformat, toTimeText } from './dateformat';

interface SocketOptions {
  pappSlug: string | undefined;
  pagetemplateId: number;
  datasetId: number | null;
}

type SocketEvent = 'open' | 'close' | 'error' | 'message';
type SocketCallback = (event: unknown) => void;

interface StartAnswer {
  status: 'success' | 'error';
  message_type:
    | 'websocket_starting'
    | 'websocket_already_started'
    | 'websocket_started'
    | 'app_not_active'
    | 'create_session_error';
}

const HEARTBEAT = '0';
const HEARTBEAT_INTERVAL = 10_000;
const RETRY_DELAY = 10_000;
/**
 * Counted per kind of event, over all tasks of a controller together.
 */
const MOST_CALLBACKS = 5;

const log = (...what: unknown[]) =>
  console.log(`${dateformat(toTimeText(), 'datetimeseconds')} SocketController:`, ...what);

/** Announces a connection to the backend and answers the address to open it at. */
export async function createSession({ pappSlug, pagetemplateId }: SocketOptions): Promise<string> {
  const root = asyncGetRootUrl();
  // Replacing only the leading "http" turns http into ws and https into wss.
  const socketRoot = root.replace(/^http/, 'ws');
  // Here the address is put together without any request to announce it.
  if (appConfigBase.vykappQnodeType === 'qnode') return `${socketRoot}/qapi/${pappSlug}/websocket`;
  const params = {
    channel: 'ccode',
    papp_slug: pappSlug,
    pagetemplate_id: String(pagetemplateId),
    url: `${root}?scene=darur_websocket&papp_slug=${pappSlug}&pagetemplate_id=${pagetemplateId}`,
    reconnecting: 'true',
    use_session: 'true',
    connection_uuid: getInstallation()?.installation_id || generateUUID(''),
  };
  // The same params go into the socket's address below, so both carry the same connection_uuid.
  const { data } = await Api.fetch('post/ccode/create_websocket_session', {}, { params });
  log('create_websocket_session', data.status);
  // Throwing lets start answer "create_session_error" and schedule a retry.
  if (data.status === 'error') throw new Error(data.message_type || data.message);
  return `${socketRoot}/ws/ccode/?${buildParamsString(params)}`;
}

/** Keeps the app's one connection to the cloud code: alive while the app is seen, and open again after each loss. */
export class SocketController {
  private socket: WebSocket | null = null;
  /**
   * The options of the last accepted start; retries, the return to the foreground and send use
   * them.
   */
  private options: SocketOptions | null = null;
  private isStarting = false;
  /**
   * Taken as active until the first change event, since the current state is not asked for.
   */
  private appState: AppStateStatus = 'active';
  private appStateSubscription: NativeEventSubscription | null = null;
  private heartbeatTimer: ReturnType<typeof setTimeout> | undefined;
  private retryTimer: ReturnType<typeof setTimeout> | undefined;
  private readonly callbacks: Record<SocketEvent, SocketCallback[]> = { open: [], close: [], error: [], message: [] };

  async start(options: SocketOptions): Promise<StartAnswer> {
    // Without this guard, two calls could both wait for the backend and each open a socket. The
    // refused call's options are not kept.
    if (this.isStarting) return { status: 'error', message_type: 'websocket_starting' };
    this.isStarting = true;
    this.options = options;
    // This start takes the place of a retry that is still pending.
    clearTimeout(this.retryTimer);
    try {
      return await this.connect(options);
    } catch (error) {
      log('start_error', error);
      this.retryLater();
      return { status: 'error', message_type: 'create_session_error' };
    } finally {
      this.isStarting = false;
    }
  }

  private async connect(options: SocketOptions): Promise<StartAnswer> {
    // CONNECTING is 0 and OPEN is 1, so a socket that is still being opened counts as started too.
    if (this.socket && this.socket.readyState <= WebSocket.OPEN) {
      return { status: 'success', message_type: 'websocket_already_started' };
    }
    this.close();
    // Subscribes at the first connect only; later ones keep the same listener.
    this.appStateSubscription ??= AppState.addEventListener('change', this.onAppState);
    const url = this.appState === 'active' ? await createSession(options) : null;
    // The app may have gone out of sight while the backend was asked.
    if (!url || this.appState !== 'active') {
      // A retry that fires out of sight asks nothing of the backend and merely sets the next one,
      // ten seconds on.
      this.retryLater();
      return { status: 'error', message_type: 'app_not_active' };
    }
    this.attach(new WebSocket(url));
    return { status: 'success', message_type: 'websocket_started' };
  }

  private attach(socket: WebSocket) {
    this.socket = socket;
    socket.onopen = (event) => {
      this.tell('open', event);
      this.beat();
    };
    const lose = (kind: 'close' | 'error') => (event: unknown) => {
      // Closing first takes off both handlers, so a broken connection that raises an error and
      // then a close is handled once, with one retry.
      this.close();
      this.retryLater();
      this.tell(kind, event);
    };
    socket.onclose = lose('close');
    socket.onerror = lose('error');
    socket.onmessage = ({ data }) => this.receive(String(data));
  }

  private receive(frame: string) {
    if (frame === HEARTBEAT) {
      log('onmessage:heartbeat');
      return;
    }
    if (!frame.startsWith('push:')) {
      log('onmessage:unknown', frame.slice(0, 150));
      return;
    }
    let data: unknown;
    try {
      data = JSON.parse(frame.slice('push:'.length));
    } catch (error) {
      log('onmessage:unreadable', error);
      return;
    }
    this.tell('message', { data });
  }

  private tell(kind: SocketEvent, event: unknown) {
    log(`on${kind}`, `${kind}Callbacks=`, this.callbacks[kind].length);
    // Adding and removing callbacks builds new arrays, so this loop keeps to the list it began
    // with even if a callback removes itself. The try keeps one failing callback from silencing
    // the rest.
    for (const callback of this.callbacks[kind]) {
      try {
        callback(event);
      } catch (error) {
        console.warn(`SocketController: an ${kind} callback failed`, error);
      }
    }
  }

  /**
   * Sends at once, then schedules itself. The chain ends when the socket is no longer open, and
   * the next onopen begins a new one.
   */
  private beat = () => {
    clearTimeout(this.heartbeatTimer);
    if (this.socket?.readyState !== WebSocket.OPEN) return;
    this.socket.send(HEARTBEAT);
    this.heartbeatTimer = setTimeout(this.beat, HEARTBEAT_INTERVAL);
  };

  private retryLater() {
    // At most one retry is pending; a newer one restarts the wait.
    clearTimeout(this.retryTimer);
    this.retryTimer = setTimeout(() => this.options && void this.start(this.options), RETRY_DELAY);
  }

  private onAppState = (state: AppStateStatus) => {
    log('appState', state);
    this.appState = state;
    // Any state other than "active" closes the connection, "inactive" included.
    if (state !== 'active') this.close();
    else if (this.options) void this.start(this.options);
  };

  private close() {
    clearTimeout(this.heartbeatTimer);
    const { socket } = this;
    if (!socket) return;
    log('ws.close');
    this.socket = null;
    // The handlers go before the socket is closed, so a deliberate close tells no callback and
    // schedules no retry.
    socket.onopen = socket.onclose = socket.onerror = socket.onmessage = null;
    socket.close();
  }

  /** Dropped while there is no open connection. */
  send(action: string, kwargs: Record<string, unknown> = {}): void {
    log('send', action);
    if (!this.socket || !this.options) return;
    const { pagetemplateId: pagetemplate_id, datasetId: dataset_id } = this.options;
    try {
      // A socket that is still connecting throws here; the message is then logged as failed and
      // not kept for later.
      this.socket.send(`send:${JSON.stringify({ pagetemplate_id, dataset_id, action, kwargs })}`);
    } catch (error) {
      log('send_error', error);
    }
  }

  addCallback(kind: SocketEvent, callback: SocketCallback): void {
    if (this.callbacks[kind].includes(callback)) return;
    // The oldest gives way: with a, b, c, d and e held, adding f leaves b to f.
    this.callbacks[kind] = [...this.callbacks[kind], callback].slice(-MOST_CALLBACKS);
  }

  removeCallback(kind: SocketEvent, callback: SocketCallback): void {
    this.callbacks[kind] = this.callbacks[kind].filter((known) => known !== callback);
  }
}

export const defaultSocketController = new SocketController();

/** One caller's handle on the shared connection. */
export class SocketTask {
  private added: [kind: SocketEvent, callback: SocketCallback][] = [];

  constructor(
    options: SocketOptions,
    private readonly controller = defaultSocketController,
  ) {
    console.log('SocketTask:init');
    // Creating a task connects at once. Callbacks added right afterwards are in time for a new
    // connection's open event, but a connection that is already open does not tell it again.
    void controller.start(options).then((answer) => console.log('SocketTask:start', answer));
  }

  private add(kind: SocketEvent, callback: SocketCallback) {
    this.added.push([kind, callback]);
    this.controller.addCallback(kind, callback);
  }

  /**
   * As arrow fields these keep their `this`, so a caller can pass them on by themselves.
   */
  onOpen = (callback: SocketCallback) => this.add('open', callback);
  onClose = (callback: SocketCallback) => this.add('close', callback);
  onError = (callback: SocketCallback) => this.add('error', callback);
  onMessage = (callback: SocketCallback) => this.add('message', callback);
  send = (action: string, kwargs?: Record<string, unknown>) => this.controller.send(action, kwargs);

  /** Takes back this caller's callbacks; the connection stays for the others. */
  close = () => {
    // A callback that the controller has pushed out meanwhile is simply not found there.
    for (const [kind, callback] of this.added) this.controller.removeCallback(kind, callback);
    this.added = [];
  };
}

export function connectSocket(options: SocketOptions): SocketTask {
  console.log('connectSocket', options);
  return new SocketTask(options);
}
