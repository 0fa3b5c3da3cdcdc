import { own } from '../config/own';
import { EVENT_TO_WEBVIEW, globalEvents } from '../net/globals';
import { reLaunch, siteuserLogin } from '../net/session';
import { navigateBackFactory, openRoute, type GoToOptions, type ScreenNavigation } from '../runtime/navigate';
import { navbarTitleStore } from '../runtime/navigationStores';
import type { VykProxyBase } from '../runtime/proxy';
import { shareToWechat } from '../runtime/shareToWechat';
import { wx } from './darurProxy';
import { getAllGlobalLocals, setAllGlobalLocals } from './globalLocals';

/** Routes outside the page bundle that a web page may open. */
const shellRoutes = ['debug', 'charge', 'plugin-barcode', 'plugin-webrtc', 'plugin-agora'];

/** What the actions take; each is sent only the fields that it reads. */
interface Params {
  path: string;
  query?: object;
  options: Record<string, unknown>;
  globalLocals?: object;
  locals?: object;
  siteuserToken: string;
  target: string;
  name: string;
  option: Record<string, unknown> & { title: string };
}

interface Request {
  action: string;
  params?: Params;
  uuid?: string;
  key?: string;
}

interface AppMessage {
  action: string;
  uuid?: string;
  response: unknown;
}

interface PageBridgeHost {
  groupSlug: string;
  groupSlugs: readonly string[];
  /** Known to the page that was loaded, and to no document embedded in it. */
  bridgeKey: string;
  getNavigation(): ScreenNavigation;
  /** Opens what belongs to the page's screen, and goes with it. */
  vyk: VykProxyBase;
  /** Hands a text to the page; answers false when there is no page any more. */
  push(text: string): boolean;
  /** Builds the page anew from what the app knows now. */
  redraw(): void;
  /** Puts a notice in the place of a page that could not load. */
  showFailure(): void;
}

function readRequest(text: string): Request | null {
  if (!text.startsWith('json:')) return null;
  try {
    const request = JSON.parse(text.slice('json:'.length));
    return typeof request?.action === 'string' ? request : null;
  } catch {
    return null;
  }
}

/** The text of a failure; some are plain records with a message. */
const describe = (error: unknown): string =>
  error instanceof Error ? error.message : String((error as { message?: unknown } | null)?.message ?? error);

/** Bytes go to a page as a list of numbers. */
const toJson = (message: AppMessage) =>
  JSON.stringify(message, (_name, value) => (value instanceof Uint8Array ? Array.from(value) : value));

/** The app's side of the messages that it trades with one web page. */
export function createPageBridge(host: PageBridgeHost) {
  const { groupSlug, groupSlugs, bridgeKey } = host;
  const goBack = navigateBackFactory(host.getNavigation);
  let stopListening: (() => void) | undefined;

  function pushMessage(message: AppMessage): void {
    console.log('pushMessage', message.action, message.uuid);
    if (!host.push(toJson(message))) console.warn('pushMessage:error no webview');
  }

  function goToVykHref(path: string, query: object = {}, options: GoToOptions = {}, globalLocals?: object): void {
    console.log('goToVykHref', path, options);
    if (path === groupSlug) return;
    if (!groupSlugs.includes(path) && !shellRoutes.includes(path)) {
      console.warn('goToVykHref:error', path);
      return;
    }
    setAllGlobalLocals(globalLocals);
    openRoute(host.getNavigation(), path, query, options);
  }

  /** Events of the device go to the page once, however often it asks for them. */
  function listenToHost() {
    if (stopListening) return;
    const listener = (event: unknown) => pushMessage({ action: 'push:webview', response: event });
    globalEvents.on(EVENT_TO_WEBVIEW, listener);
    stopListening = () => globalEvents.removeListener(EVENT_TO_WEBVIEW, listener);
  }

  type Reply = (response: unknown) => void;
  type Handler = (params: Params, reply: Reply, uuid?: string) => void | Promise<void>;

  const wxApi: Record<string, Handler> = {
    navigateBack({ globalLocals }) {
      if (globalLocals) setAllGlobalLocals(globalLocals);
      goBack();
    },
    onLocationChange: ({ option }) =>
      wx.onLocationChange((response: unknown) => pushMessage({ action: 'push:location', response }), option),
    setNavigationBarTitle({ option }, reply) {
      reply({});
      navbarTitleStore.setNavbarTitle({ key: groupSlug, value: option.title });
    },
  };

  async function call(name: string, option: Params['option']): Promise<unknown> {
    if (name === 'callVykRuntime') {
      const { showModal, showLoading, hideLoading, getLocation, saveImageToPhotosAlbum } = host.vyk;
      const asking = { showModal, showLoading, hideLoading, getLocation, saveImageToPhotosAlbum };
      const open = own(asking, option.apiName as string);
      if (open) return open(option.option as { title?: string });
    }
    return wx.call(name, option);
  }

  const handlers: Record<string, Handler> = {
    'bridge:navigate': ({ path, query, options, globalLocals }) => goToVykHref(path, query, options, globalLocals),
    async 'bridge:login'({ siteuserToken }, reply, uuid) {
      const answer = await siteuserLogin(siteuserToken);
      if (uuid) reply(answer);
    },
    async 'bridge:clearStorage'(_params, reply, uuid) {
      await reLaunch();
      if (uuid) reply(true);
    },
    'bridge:forceUpdate': () => host.redraw(),
    'bridge:navigateBack': () => goBack(),
    'bridge:setGlobalLocals': ({ locals }) => setAllGlobalLocals(locals),
    async 'bridge:share'({ target, options }, reply) {
      try {
        reply((await shareToWechat(target, options)) ?? {});
      } catch (error) {
        reply({ status: 'error', message: `分享错误: ${describe(error)}`, error: describe(error) });
      }
    },
    'bridge:executeWxApi'(params, reply, uuid) {
      const { name, option } = params;
      if (Object.hasOwn(wxApi, name)) return wxApi[name](params, reply, uuid);
      return wx.callFromWebview(name, option, reply);
    },
    async 'bridge:call'({ name, option }, reply) {
      if (name === 'startListernHost') return listenToHost();
      if (name === 'showFailure') return host.showFailure();
      try {
        reply(await call(name, option));
      } catch (error) {
        reply({ status: 'error', message: `错误: ${describe(error)}`, error: describe(error) });
      }
    },
  };

  async function onMessage(text: string): Promise<void> {
    const request = readRequest(text);
    if (!request || request.key !== bridgeKey) return;
    const { action, params = {} as Params, uuid } = request;
    // Never the message itself: it may carry the user's token.
    console.log('onMessage', action, uuid);
    if (!Object.hasOwn(handlers, action)) return;
    try {
      await handlers[action](params, (response) => pushMessage({ action, uuid, response }), uuid);
    } catch (error) {
      console.warn('onMessage:error', action, describe(error));
    }
  }

  return {
    onMessage,
    pushMessage,
    goToVykHref,
    pushFocus: () => pushMessage({ action: 'push:focus', response: { groupSlug, globalLocals: getAllGlobalLocals() } }),
    close: () => stopListening?.(),
  };
}
