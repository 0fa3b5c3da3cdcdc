import {
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useState,
  type ComponentType,
  type ReactNode,
} from 'react';
import { AppState } from 'react-native';
import type { RouteLook } from '../config/routes';
import { getCurrentPageRoute, type LifecycleReport } from '../net/analytics';
import { getZstoreStateVersion } from '../net/installation';
import { onLogin } from '../net/loginEnd';
import { translateNow, useCtrans, type Translate } from '../net/translations';
import { createBindEvent, runUnawaited, type BindEvent } from './bindings';
import { getCustomModalCount } from './customModal';
import { makeStyles } from './looks';
import type { AnyStyles } from './looks/makeStyles';
import { PageContext } from './pageContext';
import { PageErrorBoundary, PageErrorView } from './PageErrorBoundary';
import { DarurVykProxy, type HostContext, type ScreenConnection, type Slide } from './proxy';
import type { ScreenNavigation } from './navigate';
import { useResizeContext, type Orientation, type Pm } from './scale';
import type { StoreFactory } from './store';

/** What a page's layout draws from. A commit gives it a new `state`; all else stays the same between redraws. */
interface LayoutProps<State, Actions> {
  state: State;
  /** Makes a control's callback from "component:event:action:state path" and the event's data. */
  on: BindEvent<State, Actions>;
  t: Translate;
  pm: Pm;
  vyk: DarurVykProxy;
}

/** The props of a screen and of its parts, by their store: `PageProps<typeof historyStore>`. */
export type PageProps<Factory> =
  Factory extends StoreFactory<infer State, infer Actions> ? LayoutProps<State, Actions> : never;

/** What a screen gets besides from its page's `createStyles`. */
export interface Styled<CreateStyles extends (pm: Pm) => unknown> {
  styles: ReturnType<CreateStyles>;
}

interface PageDefinition<State, Actions, Styles extends AnyStyles> extends RouteLook {
  slug: string;
  /** The number of the page's own template. */
  template?: number;
  orientation?: Orientation;
  workflowStoreOptionsFactory: StoreFactory<State, Actions>;
  createStyles?: (pm: Pm) => Styles;
  Layout: ComponentType<NoInfer<LayoutProps<State, Actions> & { styles: Styles }>>;
}

export interface PageScreenProps extends HostContext {
  route: { name?: string; params?: object };
  navigation: ScreenNavigation;
}

export type PageScreen = ComponentType<PageScreenProps> & RouteLook & { slug: string; loadAhead(): void };

const MASTER_PAGETEMPLATE_ID = 542954;
const MASTER_DATASET_ID = 418508;
const PAPP_SLUG = 'usedcar';

/** A focus event this soon after mounting belongs to the mounting itself. */
const FIRST_FOCUS_DELAY = 50;

const createSlide = (template: number): Slide => ({
  type: String(template),
  slug: null,
  master_pagetemplate_id: MASTER_PAGETEMPLATE_ID,
  master_dataset_id: MASTER_DATASET_ID,
  dataset_id: null,
  meta: { papp_slug: PAPP_SLUG },
});

/** Builds a page instance: its proxy, the store over it, and the binder of its events. */
export function buildComponentVars<State extends object, Actions>({
  slide,
  workflowStoreOptionsFactory,
  screen,
}: {
  slide: Slide;
  workflowStoreOptionsFactory: StoreFactory<State, Actions>;
  screen: ScreenConnection;
}): [DarurVykProxy, BindEvent<State, Actions>] {
  const vyk = new DarurVykProxy(slide);
  vyk._connectScreen(screen);
  const { store } = vyk._buildZorbelComponent({ workflowStoreOptions: workflowStoreOptionsFactory(vyk) });
  return [vyk, createBindEvent<State, Actions>(store)];
}

function usePageLifecycle(vyk: DarurVykProxy, slug: string, { route, navigation, spctx }: PageScreenProps) {
  const report = useEffectEvent((name: 'onShow' | 'onHide', type: LifecycleReport) => {
    runUnawaited(vyk.store, name, type);
    vyk._sendAnalyticsEvent(slug, name, { ...type, route, isEmbedded: Boolean(spctx) });
  });

  useEffect(() => {
    vyk._arrive();
    report('onShow', { onShowType: 'init' });
    runUnawaited(vyk.store, 'onReady', {});
    const timer = setTimeout(() => {
      vyk._isShow = true;
    }, FIRST_FOCUS_DELAY);
    return () => {
      clearTimeout(timer);
      report('onHide', { onHideType: 'destory' });
      runUnawaited(vyk.store, 'onUnload', {});
    };
  }, [vyk]);

  useEffect(
    () =>
      navigation.addListener('focus', () => {
        if (!vyk._isShow) return;
        vyk._arrive();
        report('onShow', { onShowType: 'focus' });
      }),
    [vyk, navigation],
  );

  useEffect(() => {
    let previous = AppState.currentState;
    const subscription = AppState.addEventListener('change', (next) => {
      const hasChanged = next !== previous;
      previous = next;
      if (!hasChanged || getCurrentPageRoute().pageGroupSlug !== slug) return;
      if (next === 'active') report('onShow', { onShowType: 'active' });
      if (next === 'background') report('onHide', { onHideType: 'background' });
    });
    return () => subscription.remove();
  }, [vyk, slug]);

  // A login can be answered after the user has gone back from it; the page in front then still shows a guest.
  useEffect(
    () =>
      onLogin(() => {
        if (vyk.isFocused()) runUnawaited(vyk.store, 'onShow', { onShowType: 'focus' });
      }),
    [vyk],
  );

  useEffect(() => vyk._followScreen(navigation), [vyk, navigation]);
}

/** Makes a page's screen from what is its own; all that pages do alike is done here. */
export function definePage<State extends object, Actions, Styles extends AnyStyles = AnyStyles>(
  page: PageDefinition<State, Actions, Styles>,
): PageScreen {
  const {
    slug,
    template = MASTER_PAGETEMPLATE_ID,
    orientation = 'portrait',
    workflowStoreOptionsFactory,
    createStyles,
    Layout,
  } = page;
  const slide = createSlide(template);
  const stylesFor = makeStyles<Styles>(createStyles ?? (() => ({}) as Styles));
  const createInstance = (screen: ScreenConnection) =>
    buildComponentVars({ slide, workflowStoreOptionsFactory, screen });
  /** Kept until its screen is there, as React may begin the first drawing anew. */
  let loadedAhead: { instance: ReturnType<typeof createInstance>; loginVersion: number } | undefined;

  /** A link that starts the app has this page wait beneath its own, where the user may log in or out. */
  const getLoadedAhead = () =>
    loadedAhead?.loginVersion === getZstoreStateVersion() ? loadedAhead.instance : undefined;

  function Screen(props: PageScreenProps): ReactNode {
    'use no memo'; // The proxy is told of each drawing on purpose.
    const { route, navigation, spctx, zorbelEmitDirectEvent, zorbelEmitDirectEventAll } = props;
    const { pm } = useResizeContext(orientation);
    const { t } = useCtrans();
    const [modalsBefore] = useState(getCustomModalCount);
    const host = { spctx, zorbelEmitDirectEvent, zorbelEmitDirectEventAll };
    const screen = { query: { ...route.params }, t, navigation, host, slug };
    const [[vyk, on]] = useState(() => getLoadedAhead() ?? createInstance(screen));
    vyk._connectScreen(screen);
    const [state, setState] = useState(() => vyk._firstState<State>());
    useLayoutEffect(() => {
      loadedAhead = undefined;
      return vyk._setScreenSetState<State>(setState);
    }, [vyk]);
    useLayoutEffect(() => vyk._noteDrawing(), [vyk, state]);
    usePageLifecycle(vyk, slug, props);

    const context = useMemo(
      () => ({ vyk, pm, t, route, navigation, modalsBefore }),
      [vyk, pm, t, route, navigation, modalsBefore],
    );
    return (
      <PageErrorBoundary
        fallback={({ error }) => <PageErrorView slug={slug} error={error} isEmbedded={Boolean(spctx)} />}
      >
        <PageContext value={context}>
          <Layout state={state} styles={stylesFor(pm)} on={on} t={t} pm={pm} vyk={vyk} />
        </PageContext>
      </PageErrorBoundary>
    );
  }

  return Object.assign(Screen, {
    slug,
    title: page.title,
    headerTextStyle: page.headerTextStyle,
    /** Begins to load before the first drawing, for the page with which the app starts. */
    loadAhead() {
      const instance = createInstance({ query: {}, t: translateNow, navigation: null, host: {}, slug });
      loadedAhead = { instance, loginVersion: getZstoreStateVersion() };
      instance[0]._load();
    },
    displayName: `Page(${slug})`,
  });
}
