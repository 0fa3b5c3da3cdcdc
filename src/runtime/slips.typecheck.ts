/** Never run: the type check reads it, and fails when a slip marked here is let through or a sound line is not. */
import { definePage, type PageProps } from './definePage';
import { unlistedPage, type PageName } from './pageNames';
import type { DarurVykProxy, PageProxy } from './proxy';
import { granted } from './refusal';
import { defineStore, type BoundEvent, type StoreContext } from './store';

interface Row {
  id: number;
  data: { name?: string };
}

interface State {
  isReady: boolean;
  tab: 'all' | 'sold';
  rows: Row[];
  member: Row | null;
  formData: { name: string; age: number };
}

declare const initialState: State;

/** A shared behaviour, which needs a list in the state and an action that loads it. */
const shared = {
  more: ({ dispatch }: StoreContext<{ rows: Row[] }, 'load'>) => dispatch('load'),
};

const store = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...shared,
    async load({ dispatch }) {
      await dispatch('more');
      await dispatch('onHide');
      // @ts-expect-error no such action
      await dispatch('mor');
    },
    topage: (_context, { context }: BoundEvent<{ eventData: PageName }>) => vyk.app.goToPappUrl(context.eventData),
    rate: (_context, { data }: { data: number }) => data,
  });

export function stores() {
  // @ts-expect-error the behaviour's action is missing
  defineStore(initialState, { ...shared });
  // @ts-expect-error the behaviour's state is missing
  defineStore({ isReady: false }, { ...shared, load() {} });
  // @ts-expect-error a payload without a type
  defineStore(initialState, { topage: (_context, { context }) => context });

  const Layout = (_props: PageProps<typeof store>) => null;
  definePage({ slug: 'right', workflowStoreOptionsFactory: store, Layout });
  // @ts-expect-error the screen of another store
  definePage({ slug: 'wrong', workflowStoreOptionsFactory: () => defineStore(initialState, {}), Layout });
}

export function commits({ state, commit, commitAt }: StoreContext<State>, index: number, field: string) {
  commit('setState', { 'state.tab': 'sold', 'state.member.data.name': '', 'state.rows[0].id': 1 });
  commit('setState', { 'state.rows__uconcat': { field: 'id', list: state.rows } });
  commit('setState', { ...(index > 0 && { 'state.isReady': true }) });
  commitAt(`state.rows[${index}].data.name`, '');
  // @ts-expect-error no such field
  commit('setState', { 'state.isRedy': true });
  // @ts-expect-error no such field, in a part that is not always there
  commit('setState', { 'state.tab': 'all', ...(index > 0 && { 'state.isRedy': true }) });
  // @ts-expect-error no such nested field
  commit('setState', { 'state.member.data.nme': '' });
  // @ts-expect-error no such field of a row
  commit('setState', { 'state.rows[0].di': 1 });
  // @ts-expect-error no list
  commit('setState', { 'state.formData[0]': '' });
  // @ts-expect-error no prefix
  commit('setState', { isReady: true });
  // @ts-expect-error no such value
  commit('setState', { 'state.tab': 'slod' });
  // @ts-expect-error the field is not optional
  commit('setState', { 'state.rows': undefined });
  // @ts-expect-error rows have no such field
  commit('setState', { 'state.rows__uconcat': { field: 'uuid', list: state.rows } });
  // @ts-expect-error no list to append to
  commit('setState', { 'state.member__uconcat': { field: 'id', list: state.rows } });
  // @ts-expect-error a computed key could be anything
  commit('setState', { [`state.${field}`]: true });
  // @ts-expect-error so could any text
  commitAt(`state.formData.${field}`, '');
  // @ts-expect-error a value of another type
  commitAt(`state.rows[${index}].id`, '1');
}

export function bindings({ on }: PageProps<typeof store>, control: string) {
  on(`${control}:onClick:topage:`, { eventData: 'comparison' })();
  on('Input1:input:load:formData.name')('Ada');
  on('ScrollView1:onScrollToLower:more:')();
  on('Swiper1:onChange::')();
  // @ts-expect-error no such action
  on('View73:onClick:topag:');
  // @ts-expect-error no such path
  on('Input1:input::formData.nam');
  // @ts-expect-error a field is missing
  on('View1:onClick:load');
  // @ts-expect-error a key that could be anything
  on(control);
  // @ts-expect-error the action needs its data
  on('View1:onClick:topage:');
  // @ts-expect-error no such page
  on('View1:onClick:topage:', { eventData: 'comparson' });
  // @ts-expect-error the control's value does not fit the path
  on('Input1:input::formData.age')('30');
  // @ts-expect-error nor here the action
  on('Stars1:input:rate:')('5');
}

export function links(vyk: PageProxy<'car_info'>, sent: string) {
  vyk.app.goToPappUrl('car_info', { car_uuid: vyk.query.car_uuid });
  vyk.app.goToPappUrl(unlistedPage(sent), { anything: 1 });
  // @ts-expect-error no such page
  vyk.app.goToPappUrl('comparson');
  // @ts-expect-error a name from elsewhere has to say so
  vyk.app.goToPappUrl(sent);
  // @ts-expect-error the page takes no such parameter
  vyk.app.goToPappUrl('car_info', { car_uid: sent });
  // @ts-expect-error nor can it read one
  return vyk.query.car_uid;
}

export async function handOffs(vyk: DarurVykProxy) {
  vyk.setGlobalLocals('lang', 'en-us');
  // @ts-expect-error nobody reads this
  vyk.setGlobalLocals('land', 'en-us');
  // @ts-expect-error whoever reads it expects a text
  vyk.setGlobalLocals('lang', 1);
  // @ts-expect-error nobody keeps this
  return vyk.getStorage('ctiy');
}

export async function answers({ app }: DarurVykProxy) {
  // @ts-expect-error the backend has no such method
  await app.run('car_info_admin.lst');
  const reply = await app.run<{ object: Row }>('car_info_admin.get');
  const typed = granted(reply);
  const untyped = granted(await app.run('car_info_admin.get'));
  // @ts-expect-error a refusal taken for a record
  const record: { object?: Row } = reply;
  return [
    record,
    typed.object.data.name,
    untyped.status,
    // @ts-expect-error the backend may have refused
    reply.object,
    // @ts-expect-error no such field of the record
    typed.object.data.nme,
    // @ts-expect-error the answer's type has to be named
    untyped.object,
  ];
}
