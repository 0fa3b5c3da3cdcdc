/*
 * Draws pages made by definePage against a fake navigation, and checks which lifecycle events
 * their stores hear, how often they are drawn, and when a load begun ahead is used. Small
 * factories build the page, the navigation and the recording actions. The tests then compare
 * arrays in which handlers and layouts note their turn, so the order of entries matters as much as
 * their presence.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { AppState, Text } from 'react-native';
import { getCurrentPageRoute, type LifecycleReport } from '../net/analytics';
import { deleteLoginData, setLogin } from '../net/installation';
import { definePage, type PageProps } from './definePage';
import { defineStore, type Action, type LifecycleEvent, type StoreFactory } from './store';
import { ViewForItem, ZorbelcText, ZorbelcView } from './views';

// Only these two hooks are replaced, as the pages are drawn here without a navigation container.
// The rest of the library stays real.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({ name: 'app_usedcar-test' }),
  useNavigation: () => ({ addListener: () => () => {}, isFocused: () => true }),
}));

interface State {
  count: number;
  rows: ({ name: string } | null)[];
}

type Actions = Partial<Record<LifecycleEvent | 'add', Action<State, never, LifecycleReport>>>;
type Props = PageProps<StoreFactory<State, Actions>>;

function createPage(Layout: React.FC<Props>, actions: Actions = {}, slug = 'app_usedcar-test') {
  // The state is made once for each createPage call, so every instance of that page starts from
  // this same object. The null row serves the test of rows.
  const initialState: State = { count: 0, rows: [{ name: 'one' }, null, { name: 'three' }] };
  return definePage<State, Actions>({
    slug,
    template: 1,
    // onCreateState comes after the spread, so the actions a test passes in can not replace the
    // initial state.
    workflowStoreOptionsFactory: () => ({ actions: { ...actions, onCreateState: () => initialState } }),
    Layout,
  });
}

/**
 * The name of the event is ignored, so focus() runs every listener registered under any name. It
 * does so inside act, which lets the state changes that follow settle before the test goes on.
 */
function fakeNavigation() {
  const listeners = new Set<() => void>();
  const navigation = {
    addListener: (_event: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  return { navigation: navigation as never, focus: () => act(async () => listeners.forEach((listener) => listener())) };
}

/**
 * Each handler notes its name and, where there is one, the type of show or hide: "onShow init",
 * but plain "onReady", since filter drops the missing type.
 */
const heardBy = (heard: string[]): Actions =>
  Object.fromEntries(
    ['onLoad', 'onShow', 'onReady', 'onHide', 'onUnload'].map((name) => [
      name,
      (_context: unknown, { onShowType, onHideType }: LifecycleReport) =>
        void heard.push([name, onShowType ?? onHideType].filter(Boolean).join(' ')),
    ]),
  );

test('a page hears of its life in order, and not of the focus that comes with its mounting', async () => {
  // The clock has to be faked before the page is drawn, because mounting starts the 50 ms timer
  // that decides whether a focus counts.
  jest.useFakeTimers();
  const heard: string[] = [];
  const Page = createPage(() => <Text>page</Text>, heardBy(heard));
  const { navigation, focus } = fakeNavigation();
  const { unmount } = await render(<Page route={{}} navigation={navigation} />);
  await focus();
  expect(heard).toEqual(['onLoad', 'onShow init', 'onReady']);
  // Until these 50 ms have passed the page takes a focus for part of its mounting. The same call
  // to focus() is therefore silent above and heard below.
  await act(async () => void jest.advanceTimersByTime(50));
  await focus();
  await unmount();
  expect(heard.slice(3)).toEqual(['onShow focus', 'onHide destory', 'onUnload']);
  jest.useRealTimers();
});

test('an embedded page leaves its host the current one, which hears of the background', async () => {
  let change: (state: string) => void = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    const before = change;
    // Both pages subscribe, so each new listener is chained behind the earlier ones. One call of
    // change() then reaches them all, as a real change of the app's state would.
    change = (state) => {
      before(state);
      (listener as (state: string) => void)(state);
    };
    return { remove: () => {} } as never;
  });
  const heard: string[] = [];
  const Block = createPage(() => <Text>block</Text>, {}, 'app_usedcar-block');
  const { navigation } = fakeNavigation();
  const Host = createPage(
    () => <Block route={{}} navigation={navigation} spctx={{ value: 1 }} />,
    heardBy(heard),
    'app_usedcar-host',
  );
  await render(<Host route={{}} navigation={navigation} />);
  expect(getCurrentPageRoute().pageGroupSlug).toBe('app_usedcar-host');
  // A page reports the background only if its slug is that of the current route. Had the embedded
  // block taken that place, the host would hear nothing.
  await act(async () => change('background'));
  expect(heard).toContain('onHide background');
});

test('several commits of one action are drawn once', async () => {
  let drawn = 0;
  function Counter({ state, on }: Props) {
    'use no memo';
    // Counting in the body is a side effect, which "use no memo" keeps from being memoised away.
    drawn += 1;
    return (
      <ZorbelcView onClick={on('View1:onClick:add:')}>
        <ZorbelcText>{`count ${state.count}`}</ZorbelcText>
      </ZorbelcView>
    );
  }
  const Page = createPage(Counter, {
    add({ state, commit }) {
      // Each turn reads the count that the commit before it left, going 0, 1, 2, 3. The state is
      // thus up to date between commits, although the screen is redrawn once, after the last.
      for (let times = 0; times < 3; times++) commit('setState', { 'state.count': state.count + 1 });
    },
  });
  await render(<Page route={{}} navigation={fakeNavigation().navigation} />);
  const before = drawn;
  await userEvent.press(screen.getByRole('button'));
  expect(screen.getByText('count 3')).toBeTruthy();
  expect(drawn - before).toBe(1);
});

test('a row that can not be drawn is left out; a page that can not be drawn says so', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const Row = ({ row }: { row: { name: string } | null }) => <Text>{row?.name}</Text>;
  const List = createPage(({ state }) =>
    state.rows.map((row, index) => (
      <ViewForItem key={index} bagForItem={row} bagForIndex={index}>
        <Row row={row} />
      </ViewForItem>
    )),
  );
  const { navigation } = fakeNavigation();
  await render(<List route={{}} navigation={navigation} />);
  expect(screen.getByText('one')).toBeTruthy();
  expect(screen.getByText('three')).toBeTruthy();

  // The throw happens while the layout is drawn, so the page's error boundary catches it and shows
  // the fallback with the slug that createPage gives by default.
  const Broken = createPage(() => {
    throw new Error('no such field');
  });
  await render(<Broken route={{}} navigation={navigation} />);
  expect(screen.getByText('页面出现错误，请联系开发者')).toBeTruthy();
  expect(screen.getByText('页面: app_usedcar-test')).toBeTruthy();
});

describe('a page', () => {
  const steps: string[] = [];
  const createSteppingPage = () =>
    definePage({
      slug: 'app_usedcar-test',
      // The query is spread over the default text, so a route parameter named "text" wins over
      // "first".
      workflowStoreOptionsFactory: ({ query }) =>
        defineStore({ text: 'first', ...query } as { text: string }, {
          async onLoad({ commit }) {
            steps.push('loads');
            commit('setState', { 'state.text': 'second' });
            // Waiting here splits the two commits into separate turns. Without it "second" and
            // "third" would fall into one drawing.
            await null;
            commit('setState', { 'state.text': 'third' });
          },
        }),
      Layout({ state }) {
        'use no memo';
        steps.push(state.text);
        return null;
      },
    });
  // The array is emptied in place, because the pages' handlers and layouts hold on to this very
  // object.
  beforeEach(() => void steps.splice(0));

  test('loads after its first drawing, and its store is built with the route’s parameters', async () => {
    const Page = createSteppingPage();
    await render(<Page route={{ params: { text: 'given' } }} navigation={fakeNavigation().navigation} />);
    expect(steps).toEqual(['given', 'loads', 'second', 'third']);
  });

  test('that is loaded ahead loads once, and the next of its kind by itself', async () => {
    const Page = createSteppingPage();
    Page.loadAhead();
    await render(<Page route={{}} navigation={fakeNavigation().navigation} />);
    // Both commits were made before the first drawing, so "first" and "second" are never seen.
    // Mounting then lets go of the instance, which is why the second render builds and loads its
    // own.
    expect(steps).toEqual(['loads', 'third']);
    await render(<Page route={{}} navigation={fakeNavigation().navigation} />);
    expect(steps.slice(2)).toEqual(['first', 'loads', 'second', 'third']);
  });

  test.each([
    ['login', () => setLogin({ company_id: 1, installation_id: 'device', siteuser_token: 'token' }, null)],
    ['logout', deleteLoginData],
  ])('that is first seen after a %s shows nothing that was loaded ahead of it', async (_, changeLogin) => {
    const Page = createSteppingPage();
    Page.loadAhead();
    changeLogin();
    await render(<Page route={{}} navigation={fakeNavigation().navigation} />);
    // The first "loads" belongs to the instance loaded ahead. Its login version no longer matches,
    // so it is dropped undrawn and the screen starts over with a new one.
    expect(steps).toEqual(['loads', 'first', 'loads', 'second', 'third']);
  });
});
