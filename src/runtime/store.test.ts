/*
 * Runs a real store, built from the base mutations and a small page definition, through commits,
 * bindings, dispatches and failures. Tests get their stores from one helper, which also records
 * what each commit shows, so both the state and the drawn result can be checked. Action errors
 * arrive as rejected dispatches, unknown names as console errors.
 */
import { createBindEvent } from './bindings';
import { baseStoreFactory, defineStore, mergeStore, Store, type Action } from './store';

/**
 * Object.assign hands these nested objects to each store without copying them. They stay unchanged
 * because a commit copies what lies on its path.
 */
const initialState = {
  query: { limit: 3, offset: 0 },
  items: [{ id: 1 }, { id: 2 }],
  tabs: [{ count: 0 }],
  orderBy: [] as string[],
  formData: null as { name?: string } | null,
  isReady: false,
};

type State = typeof initialState;
type Actions = Record<string, Action<State>>;

function createStore(actions: Actions = {}) {
  const shown: object[] = [];
  // The store keeps one state object for life, so a copy is recorded; the object itself would
  // always show the latest values.
  const base = baseStoreFactory({ showState: (state) => void shown.push({ ...(state as object) }) });
  return { store: new Store(mergeStore(base, defineStore(initialState, actions))), shown };
}

// A null on the path, as in formData, is spread into an empty object. In the last case id 2 is
// known and the second 3 repeats the first, so one row is added.
test.each<[path: string, value: unknown, expected: object]>([
  ['state.query.limit', 6, { query: { limit: 6, offset: 0 } }],
  ['state.tabs[0].count', 5, { tabs: [{ count: 5 }] }],
  ['state.formData.name', 'new', { formData: { name: 'new' } }],
  [
    'state.items__uconcat',
    { field: 'id', list: [{ id: 2 }, { id: 3 }, { id: 3 }] },
    { items: [{ id: 1 }, { id: 2 }, { id: 3 }] },
  ],
])('commit %s', (path, value, expected) => {
  const { store, shown } = createStore();
  store.commit('setState', { [path]: value as never });
  expect(store.state).toMatchObject(expected);
  expect(shown).toEqual([store.state]);
});

test('a commit replaces what it touches, so that a view can see by identity what changed', () => {
  const { store } = createStore();
  const { state } = store;
  const { query, items } = state;
  store.commit('setState', { 'state.query.limit': 6 });
  expect(store.state).toBe(state);
  expect(state.query).not.toBe(query);
  expect(state.items).toBe(items);
});

// The last path has no name left once its prefix is cut off, and is refused like the forbidden
// names.
test.each(['state.__proto__.polluted', 'state.query.constructor.prototype.polluted', 'state.'])(
  'refuses the path %s',
  (path) => {
    const { store } = createStore();
    expect(() => store.commit('setState', { [path]: true as never })).toThrow(/can't be written/);
    expect(({} as { polluted?: unknown }).polluted).toBeUndefined();
  },
);

test('a binding fills its path before its action runs', async () => {
  const seen: unknown[] = [];
  // The state is read while the action runs, so the entry shows whether orderBy was filled by
  // then.
  const { store } = createStore({ 查询车辆: ({ state }, payload) => void seen.push([state.orderBy, payload]) });
  const bindEvent = createBindEvent<State, Actions>(store);
  bindEvent('VykappCloud1:input:查询车辆:orderBy', { eventData: 1 })(['id']);
  bindEvent('NativeInput1:input::formData.name')('Ada');
  bindEvent('View1:onClick::')('nothing');
  expect(seen).toEqual([[['id'], { context: { eventData: 1 }, data: ['id'] }]]);
  expect(store.state.formData).toEqual({ name: 'Ada' });
});

test('observers hear every dispatch, also of an action that the page lacks', async () => {
  const { store } = createStore();
  const heard: string[] = [];
  store.subscribeAction({ enter: ({ type }) => void heard.push(type) });
  await expect(store.dispatch('onHide', {})).resolves.toBeUndefined();
  expect(heard).toEqual(['onHide']);
});

// Actions are looked up in a Map, so toString isn't found on a prototype.
test.each(['topag', 'toString'])('the unknown action %s does nothing, and is logged as a mistake', async (name) => {
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {});
  await expect(createStore().store.dispatch(name)).resolves.toBeUndefined();
  expect(logged.mock.calls).toEqual([[expect.stringContaining(`Mistake: the page has no action "${name}"`)]]);
  logged.mockRestore();
});

test('two pages of one store share nothing that is committed', () => {
  createStore().store.commit('setState', { 'state.query.limit': 6, 'state.tabs[0].count': 1 });
  expect(createStore().store.state).toMatchObject({ query: { limit: 3 }, tabs: [{ count: 0 }] });
});

test('a failing action rejects its dispatch and keeps what it had committed', async () => {
  const { store } = createStore({
    async load({ commit }) {
      commit('setState', { 'state.isReady': true });
      throw new Error('gone');
    },
  });
  await expect(store.dispatch('load')).rejects.toThrow('gone');
  // Commits write at once, and a later throw rolls nothing back.
  expect(store.state.isReady).toBe(true);
});
