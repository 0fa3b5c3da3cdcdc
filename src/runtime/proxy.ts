import { appConfig, appConfigBase, isTabPath } from '../config/appConfig';
import { sendAnalyticsEvent, type LifecycleReport } from '../net/analytics';
import { Api } from '../net/api';
import { getGlobalLocals, globalEvents, setGlobalLocals } from '../net/globals';
import { countEndedLogins } from '../net/loginEnd';
import type { Translate } from '../net/translations';
import { systemAlert } from '../platform/alert';
import { runUnawaited } from './bindings';
import { DarurBridgeProxy } from './bridge';
import { runCcode, type RunOptions } from './ccode';
import { toModalResult, type AskModal } from './customModal';
import { filters } from './filters';
import { openLoading, type LoadingOptions } from './functions/dialogs';
import type { AppMethod, MethodName } from './backendNames';
import {
  goToHrefFactory,
  navigateBackFactory,
  scanCodeFactory,
  showActionSheetFactory,
  type GoToOptions,
  type ScreenNavigation,
  type ShowActionSheet,
} from './navigate';
import type { ListedPage, PageName, ParamsFor, QueryOf } from './pageNames';
import type { Refusal, Success } from './refusal';
import { mixin, runtimeApi, type RuntimeApi } from './runtimeApi';
import { openCustomModal, openQuestion } from './showModal';
import { connectSocket } from './socket';
import { baseStoreFactory, mergeStore, Store, type StoreDefinition } from './store';
import { VykWx } from './vykWx';

/** What of a page's design its proxy needs to call the backend for it. */
export interface Slide {
  slug?: string | null;
  type?: string;
  master_pagetemplate_id?: number;
  master_dataset_id?: number;
  dataset_id?: number | null;
  meta?: { papp_slug?: string };
}

interface ExtendVars {
  showActionSheetWithOptions?: ShowActionSheet;
}

const DEFAULT_PAGE_IMAGE = 'app/logo.svg';

function readIdentity() {
  const { page, company } = appConfigBase.zstoreState;
  return {
    page: { id: page.id, name: page.name, image: page.image || DEFAULT_PAGE_IMAGE },
    company: {
      id: company.id,
      nickname: company.nickname,
      domain: company.domain,
      name: company.name,
      agent_name: company.agent_id ? company.agent?.name : 'Norvane',
    },
  };
}

const RuntimeFunctions = mixin<RuntimeApi>(runtimeApi);

/**
 * Through its proxy a page or a widget reaches the rest of the app.
 *
 * What a page opens belongs to it. While the user sees another screen, or this page anew after a logout, a late answer
 * of this one opens nothing: no question (which counts as a no), no alert, no loading, no next page and no login. What
 * stands open goes with the page, also when that is only covered: its next show asks again. Toasts alone outlast it,
 * so that a write can tell how it ended (`write` does so for a refusal, too).
 */
export class VykProxyBase extends RuntimeFunctions {
  readonly platform = 'darur';
  readonly filters = filters;
  readonly fetch = Api.fetch;
  readonly globalEvent = globalEvents;
  readonly config = readIdentity();
  readonly app: DarurVykAppProxy;
  readonly wx = new VykWx();
  private _screenNavigation: ScreenNavigation | null = null;
  private _extendVars: ExtendVars = {};
  /** How to close what this page has opened; one that is closed already minds nothing. */
  private _closers: (() => void)[] = [];
  private readonly _pageLocals = new Map<string, unknown>();
  private readonly _endedLogins = countEndedLogins();

  constructor(readonly slide: Slide) {
    super();
    this.app = new DarurVykAppProxy(this, slide);
  }

  _setScreenNavigation(navigation: ScreenNavigation | null, extendVars: ExtendVars = {}): void {
    this._screenNavigation = navigation;
    this._extendVars = extendVars;
  }

  /** For an effect of whoever has this proxy: it ends with the page. */
  _followScreen(navigation: ScreenNavigation): () => void {
    this._screenNavigation = navigation;
    const close = () => this._closers.splice(0).forEach((closeOne) => closeOne());
    const stop = navigation.addListener('blur', close);
    return () => {
      stop();
      close();
    };
  }

  /** Whether this page's screen is the one that the user sees. */
  isFocused = (): boolean => this._screenNavigation?.isFocused() ?? false;
  /** A page of an ended login may still go back, as the login page does after it; what takes its place opens the rest. */
  private _mayOpen = () => this.isFocused() && !this._isOutlived();
  private _openingNavigation = () => (this._mayOpen() ? this._screenNavigation : null);
  /** Tells once, when another screen takes the front, which no lifecycle event does, or when the page is left. */
  onCovered = (listener: () => void): void => void this._closers.push(listener);

  /**
   * A browser's history gets one entry for all that happens at once. A page that leads on as soon as it is shown, to the
   * login for instance, first lets its own screen have one: the back key would pass it over.
   * Null as soon as nothing has to wait.
   */
  protected _stepsAfterArrival: (() => void)[] | null = null;
  private _goNow = goToHrefFactory(this._openingNavigation);
  goToHref = (href: string, options?: GoToOptions): void => {
    const go = () => this._goNow(href, options);
    if (this._stepsAfterArrival) this._stepsAfterArrival.push(go);
    else go();
  };
  navigateBack: (ignored?: unknown) => void = navigateBackFactory(() => this._screenNavigation);
  scanCode = scanCodeFactory(this._openingNavigation);
  showActionSheet = showActionSheetFactory(() =>
    this._mayOpen() ? this._extendVars.showActionSheetWithOptions : undefined,
  );

  alert = (title?: string, message?: string): void => {
    if (this._mayOpen()) this._closers.push(systemAlert(String(title ?? ''), message));
  };
  showModal: RuntimeApi['showModal'] = async (option) => {
    if (!this._mayOpen()) return toModalResult('closed');
    const { answer, withdraw } = openQuestion(option);
    this._closers.push(withdraw);
    return answer;
  };
  ask: AskModal = async (option) => {
    if (!this._mayOpen()) return 'closed';
    const { answer, withdraw } = openCustomModal(option);
    this._closers.push(withdraw);
    return answer;
  };
  getLocation: RuntimeApi['getLocation'] = (options) => runtimeApi.getLocation(options, this.ask);
  saveImageToPhotosAlbum: RuntimeApi['saveImageToPhotosAlbum'] = (options) =>
    runtimeApi.saveImageToPhotosAlbum(options, this.ask);
  /** Answers how to end this loading, and no other that has come since. */
  openLoading = (options?: LoadingOptions): (() => void) => {
    if (!this._mayOpen()) return () => {};
    const end = openLoading(options);
    this._closers.push(end);
    return end;
  };
  showLoading: RuntimeApi['showLoading'] = async (options) => {
    this.openLoading(options);
    return { errMsg: 'showLoading:ok' };
  };
  /** The loading of a page that was left has gone with it; what shows now is another page's. */
  hideLoading: RuntimeApi['hideLoading'] = () =>
    this.isFocused() ? runtimeApi.hideLoading() : { errMsg: 'hideLoading:ok' };

  goToHome(options?: GoToOptions): void {
    console.log('goToHome', options);
    this.goToHref(appConfig.tabbarPaths[0], options);
  }

  getPageLocals = (key: string): unknown => this._pageLocals.get(key);
  setPageLocals = (key: string, value: unknown): void => void this._pageLocals.set(key, value);
  getGlobalLocals = getGlobalLocals;

  /** An answer can arrive after the login that asked for it has ended; its page then leaves nothing for the next one. */
  private _isOutlived = () => this._endedLogins !== countEndedLogins();
  setGlobalLocals: typeof setGlobalLocals = (key, value) => {
    if (!this._isOutlived()) setGlobalLocals(key, value);
  };
  setStorage: RuntimeApi['setStorage'] = async (key, value) =>
    this._isOutlived() ? { errMsg: 'setStorage:fail' } : runtimeApi.setStorage(key, value);
  setTabBarBadge: RuntimeApi['setTabBarBadge'] = (badge) =>
    this._isOutlived() ? { errMsg: 'setTabBarBadge:fail' } : runtimeApi.setTabBarBadge(badge);

  /** Widgets have no store, so there is nothing to show, and no screen that a login could lead back to. */
  showState(_state: unknown): void {}
  async whenDrawn(): Promise<void> {}
  loginOpened(): void {}
  leaveAfterDeclinedLogin = (): boolean => false;
}

/** What a host page hands to the page that it embeds. */
export interface HostContext {
  spctx?: { value: unknown };
  zorbelEmitDirectEvent?(value: unknown): void;
  zorbelEmitDirectEventAll?: (event: { type: string; data: unknown }) => void;
}

export interface ScreenConnection {
  query: object;
  t: Translate;
  /** Null before the first drawing. */
  navigation: ScreenNavigation | null;
  host: HostContext;
  slug: string;
}

/** The proxy of one mounted page; its store actions get everything through it. */
export class DarurVykProxy extends VykProxyBase {
  /** The page's route parameters; a store that reads them takes a `PageProxy`. */
  query: object = {};
  store!: Store;
  t: Translate = (text) => text;
  _isShow = false;
  _host: HostContext = {};
  private _pageGroupSlug: string | null = null;
  private _screenSetState: ((state: object) => void) | null = null;
  /** It does not show yet what was committed last. */
  private _isScreenBehind = false;
  private _drawingListeners: (() => void)[] = [];
  private _isLoaded = false;
  protected override _stepsAfterArrival: (() => void)[] | null = [];
  private _login: 'none' | 'opened' | 'declined' = 'none';

  /** Told at every drawing, so that a store action always finds the latest route and translation. */
  _connectScreen({ query, t, navigation, host, slug }: ScreenConnection): void {
    this.query = query;
    this.t = t;
    this._setScreenNavigation(navigation, {});
    this._host = host;
    this._pageGroupSlug = slug;
  }

  _load(): void {
    if (this._isLoaded) return;
    this._isLoaded = true;
    runUnawaited(this.store, 'onLoad', {});
  }

  /** Gives the screen a copy to draw from, since actions go on changing the store's own map. */
  showState(state: object): void {
    this._isScreenBehind = true;
    this._screenSetState?.({ ...state });
  }

  /** To be told of each drawing of the state. */
  _noteDrawing(): void {
    this._isScreenBehind = false;
    this._drawingListeners.splice(0).forEach((goOn) => goOn());
  }

  /** Waits until the screen, if there is one, shows all that was committed. Until then a tap meets what was there before. */
  override async whenDrawn(): Promise<void> {
    if (this._screenSetState && this._isScreenBehind)
      await new Promise<void>((resolve) => this._drawingListeners.push(resolve));
  }

  /** What the screen draws first, with all that its page has committed by then. */
  _firstState<State>(): State {
    this._isScreenBehind = false;
    return { ...this.store.state } as State;
  }

  /**
   * Told when the screen is there, which can be a while after its first drawing. Only now does a page load: React may
   * begin a first drawing anew, which would load and write twice. What is committed at once is drawn before anybody sees
   * the screen.
   */
  _setScreenSetState<State extends object>(setState: (state: State) => void): () => void {
    this._screenSetState = (state) => setState(state as State);
    if (this._isScreenBehind) this.showState(this.store.state);
    this._load();
    return () => {
      this._screenSetState = null;
      this._noteDrawing();
    };
  }

  loginOpened(): void {
    this._login = 'opened';
  }

  /** Told when the screen comes to the front, before its page hears of it. */
  _arrive(): void {
    this._stepsAfterArrival ??= [];
    this._login = this._login === 'opened' && !this.getLoginSiteuserId() ? 'declined' : 'none';
    setTimeout(() => {
      // Only the question that the page asks at this very show counts; a later one comes from the user.
      if (this._login === 'declined') this._login = 'none';
      const steps = this._stepsAfterArrival;
      this._stepsAfterArrival = null;
      steps?.forEach((step) => step());
    });
  }

  /**
   * Many pages ask for a login whenever they are shown. Whoever goes back from it would meet it again at once, for
   * ever, so going back leads out of the page as well.
   */
  leaveAfterDeclinedLogin = (): boolean => {
    if (this._login !== 'declined') return false;
    this._login = 'none';
    if (this.isTabBar()) this.goToHome();
    else this.navigateBack();
    return true;
  };

  _buildZorbelComponent({ workflowStoreOptions }: { workflowStoreOptions: StoreDefinition<object, unknown> }): {
    store: Store;
  } {
    this.store = new Store(mergeStore(baseStoreFactory(this), workflowStoreOptions));
    return { store: this.store };
  }

  _sendAnalyticsEvent(slug: string, name: 'onShow' | 'onHide', report: LifecycleReport): void {
    sendAnalyticsEvent(slug, name, report);
  }

  isTabBar = () => isTabPath(this._pageGroupSlug ?? '');
  getCurrentGroupSlug = () => this._pageGroupSlug;
  getTabBarGroupSlugs = () => appConfig.tabbarPaths;
}

/** The proxy of a page that declares `RouteParams`. */
export type PageProxy<Page extends ListedPage & keyof RouteParams> = DarurVykProxy & { query: QueryOf<Page> };

/** The proxy's `app`: backend methods, page addresses and the login gate. */
export class DarurVykAppProxy extends RuntimeFunctions {
  readonly runtime = 'vykapp_react_native';
  readonly play = null;
  readonly ccache = null;
  readonly DarurBridge: DarurBridgeProxy;

  constructor(
    readonly vyk: VykProxyBase,
    readonly slide: Slide,
  ) {
    super();
    const { alert, showModal, showLoading, hideLoading } = vyk;
    Object.assign(this, { alert, showModal, showLoading, hideLoading });
    this.DarurBridge = new DarurBridgeProxy(this);
  }

  getPappSlug = () => this.slide.slug || this.slide.meta?.papp_slug;

  getMasterPagetemplateId = (): number => this.slide.master_pagetemplate_id || parseInt(this.slide.type ?? '', 10);

  getDatasetId(isRequired = true): number | null {
    const id = this.slide.master_dataset_id || this.slide.dataset_id;
    if (!id && isRequired) throw new Error('AppProxy error: dataset is required.');
    return id || null;
  }

  /**
   * Calls a backend method, which may refuse. To read more than whether it did, the caller names the answer's type.
   * Two signatures, since the type check takes far longer for one that allows either kind of name.
   */
  run<Answer = Success>(
    name: MethodName,
    kwargs?: Record<string, unknown>,
    options?: RunOptions,
  ): Promise<Answer | Refusal>;
  run<Answer = Success>(
    name: AppMethod,
    kwargs?: Record<string, unknown>,
    options?: RunOptions,
  ): Promise<Answer | Refusal>;
  run<Answer>(name: string, kwargs?: Record<string, unknown>, options?: RunOptions): Promise<Answer | Refusal> {
    return runCcode(
      () => ({
        pappSlug: this.getPappSlug(),
        pagetemplateId: this.getMasterPagetemplateId(),
        datasetId: this.getDatasetId()!,
      }),
      name,
      kwargs,
      options,
    );
  }

  connectSocket = () =>
    connectSocket({
      pappSlug: this.getPappSlug(),
      pagetemplateId: this.getMasterPagetemplateId(),
      datasetId: this.getDatasetId(),
    });

  buildPappUrl<Page extends PageName>(page: Page, params?: ParamsFor<Page>): string {
    const query = Object.entries(params ?? {}).map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`);
    const url = `app_${this.getPappSlug()}-${page}`;
    return query.length > 0 ? `${url}?${query.join('&')}` : url;
  }

  goToPappUrl<Page extends PageName>(page: Page, params?: ParamsFor<Page>, options?: GoToOptions): void {
    this.vyk.goToHref(this.buildPappUrl(page, params), options);
  }

  /** The login gate: answers whether somebody is logged in, and opens the login when not. */
  async wxLogin(options?: unknown): Promise<boolean> {
    const isLoggedIn = Boolean(this.vyk.getLoginSiteuserId());
    console.log('wxLogin', isLoggedIn);
    if (!isLoggedIn && !this.vyk.leaveAfterDeclinedLogin()) this.wxGotoLogin(options);
    return isLoggedIn;
  }

  wxGotoLogin(_options?: unknown): void {
    console.log('wxGotoLogin');
    if (this.vyk.isFocused()) this.vyk.loginOpened();
    this.vyk.goToHref('feature-login');
  }

  getDirectContext = <Value>() => ((this.vyk as Partial<DarurVykProxy>)._host?.spctx ?? {}) as { value?: Value };

  emitDirectEvent(type: string, data: unknown): void {
    const host = (this.vyk as Partial<DarurVykProxy>)._host;
    if (type === 'input') host?.zorbelEmitDirectEvent?.(data);
    host?.zorbelEmitDirectEventAll?.({ type, data });
  }

  is = (platform: string) => platform === 'darur';
}
