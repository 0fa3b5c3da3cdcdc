/*
 * Builds the page from the bundle that the app has put on the window, then keeps it fresh. Each
 * component's template goes into the document first, then its style sheet, and then its script
 * runs with a vyk object and yields a function that draws into the place and returns a store. The
 * stores are gathered in one list, and onShow is dispatched to them after mounting, when the app
 * reports focus and when the document becomes visible again.
 */
import { baseStoreFactory, mergeStore, Store, type StoreDefinition } from '../../runtime/store';
import type { ComponentSlide, Design, DesignFile } from '../pageBundle';
import { connect, type CallApp } from './bridge';
import { drawDesign } from './drawDesign';
import { page } from './globals';
import { setStatusBarHeight } from './kinds';

interface BenchOptions {
  workflowStoreOptions: StoreDefinition<object, unknown>;
}

/** A page's own part, ready to be drawn into its place. */
type BenchComponent = (place: HTMLElement) => Store;

/** What a page's script gets to work with, in the manner of the app's own pages. */
function createVyk(slide: ComponentSlide, callApp: CallApp) {
  const { master_pagetemplate_id: pagetemplateId, master_dataset_id: datasetId, meta } = slide;
  const identity = { pappSlug: meta.papp_slug, pagetemplateId, datasetId };
  const design = (slide.zapp.files.find(({ type }) => type === 'bench')!.value as { zorbel: Design }).zorbel;
  return {
    query: readQuery(),
    app: {
      async run(name: string, kwargs?: object) {
        const answer = await callApp<{ result?: unknown; message?: string }>('run', { name, kwargs, identity });
        // Success is told by the presence of the field, not by its value, so a result of null or
        // false is still returned.
        if (!('result' in answer)) throw new Error(answer.message);
        return answer.result;
      },
      /** What the app can do for its web pages, by name. */
      DarurBridge: { call: callApp },
    },
    alert: (title: string, content: string) =>
      void callApp('callVykRuntime', {
        apiName: 'showModal',
        option: { title, content, showCancel: false, confirmText: '确定' },
      }),
    // Works in two steps: the design's script passes its store options while it runs, and
    // mountComponent later calls the resulting function with the element to draw into.
    _buildBenchComponent:
      ({ workflowStoreOptions }: BenchOptions): BenchComponent =>
      (place) => {
        const show = drawDesign(design, place);
        const base = baseStoreFactory({ showState: (state) => show(state as object) });
        const store = new Store(mergeStore(base, workflowStoreOptions));
        // Draws the initial state straight away, so the place is filled before start dispatches
        // the first onShow.
        show(store.state);
        return store;
      },
  };
}

function readQuery(): Record<string, string> {
  const query: Record<string, string> = {};
  // The query is whatever follows the first question mark of the hash; later ones are joined back.
  // A plus sign is escaped first because URLSearchParams would read it as a space:
  // "#p?a=1+2&b=x?y" gives a "1+2" and b "x?y". Of a repeated name the last value stays, and a
  // hash without a question mark gives an empty record.
  new URLSearchParams(window.location.hash.split('?').slice(1).join('?').replace(/\+/g, '%2B')).forEach(
    (value, key) => (query[key] = value),
  );
  return query;
}

type RequireFile = (key: string) => Record<string, unknown>;

/** Runs a script of the design; the design's other files are its modules. */
function runScript(code: string, require: RequireFile, vyk: unknown): Record<string, unknown> {
  // A script must add fields to this object; assigning a new object to its exports parameter would
  // go unnoticed. Nothing is cached, so a file required twice runs twice and its exports are
  // separate.
  const exports = {};
  new Function('exports', 'require', 'vyk', code)(exports, require, vyk);
  return exports;
}

function mountComponent(slide: ComponentSlide, place: HTMLElement, callApp: CallApp): Store {
  const fileOf = (key: string): DesignFile => {
    const file = slide.zapp.files.find((each) => each.key === key);
    if (!file) throw new Error(`The page's design has no file "${key}".`);
    return file;
  };
  const style = document.head.appendChild(document.createElement('style'));
  // Added to the document's head, so the rules apply to the whole page and not only to this place.
  style.textContent = fileOf('vykapp_mobile.wxss').value as string;
  Object.assign(place.style, slide.style.container, slide.style.root);

  const vyk = createVyk(slide, callApp);
  page.vyk = vyk;
  // Refers to itself so that a required file can require further ones. An unknown key throws from
  // fileOf.
  const requireFile: RequireFile = (key) => runScript(fileOf(key).value as string, requireFile, vyk);
  const component = runScript(slide.zapp.__build_js.vykapp_mobile, requireFile, vyk).default as BenchComponent;
  return component(place);
}

function start() {
  const stores: Store[] = [];
  let hasLoaded = false;
  let shows = 0;
  const show = async () => {
    // The number tells whether a newer show has begun meanwhile. If show 1 fails while show 2 is
    // running, own is 1 and shows is 2, so no notice appears; if show 2 fails too and nothing has
    // loaded yet, it reports the failure.
    const own = ++shows;
    try {
      await Promise.all(stores.map((store) => store.dispatch('onShow')));
      hasLoaded = true;
    } catch (error) {
      console.error('onShow', error);
      // What an earlier show has brought stays, and a later one may still bring it.
      if (!hasLoaded && own === shows) void callApp('showFailure', {});
    }
  };
  const callApp = connect(({ action }) => action === 'push:focus' && void show());
  void callApp<{ statusBarHeight?: number } | undefined>('callVykRuntime', { apiName: 'getScreenInfo' }).then(
    (screen) => typeof screen?.statusBarHeight === 'number' && setStatusBarHeight(screen.statusBarHeight),
  );

  const root = document.getElementById('app')!;
  for (const slide of Object.values(page.PAGE_BUNDLE.slides)) {
    if (!slide) continue;
    root.innerHTML = slide.template;
    for (const [name, component] of Object.entries(slide.components)) {
      // The component's name serves as a CSS selector here, so the slide's template must hold a
      // matching element, and the component's template must begin with an element to draw into.
      const element = root.querySelector(name)!;
      element.setAttribute('is-component', '');
      element.innerHTML = component.template;
      stores.push(mountComponent(component.slide, element.firstElementChild as HTMLElement, callApp));
    }
  }
  void show();
  document.addEventListener('visibilitychange', () => document.visibilityState === 'visible' && void show());
}

start();
