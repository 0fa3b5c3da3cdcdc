import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { loadState, newestOnly, pageLoad, type LoadState } from '../common/behaviours';
import { allTogether } from '../common/behaviours/running';
import { listKwargs, listRecords } from '../common/records';
import { ownCarActions, type OwnCarState } from './ownCar';

interface Question {
  name?: string;
  /** HTML, or the editor's state. */
  answer?: string;
  show?: boolean;
}

interface SellTabState extends LoadState, OwnCarState {
  isReady: boolean;
  /** This show's lookup of the car has ended; likewise of the questions. */
  isCar: boolean;
  isQut: boolean;
  queItem: Question[] | null;
}

type Link = 'my_car' | 'qorsts_support' | 'page3' | 'add_my_car';

const initialState: SellTabState = {
  ...loadState,
  isReady: false,
  member: null,
  myCar: null,
  isCar: false,
  isQut: false,
  queItem: null,
};

export function sellTabStore(vyk: PageProxy<'page6'>) {
  // The tab keeps its `uuid` when another car is chosen inside the form, and must name the car that the form offers.
  const ownCar = ownCarActions(vyk, ({ data }) => data.mark !== false);

  return defineStore(initialState, {
    ...pageLoad<SellTabState, '获取登录用户信息' | '查询我的车辆' | '查询常见问题信息'>(vyk, {
      flag: 'isReady',
      async load({ commit, dispatch }) {
        await dispatch('获取登录用户信息');
        commit('setState', { 'state.isReady': true });
        await allTogether(dispatch('查询我的车辆'), dispatch('查询常见问题信息'));
      },
    }),

    获取登录用户信息: ownCar.获取登录用户信息,

    查询我的车辆: newestOnly(async (context: StoreContext<SellTabState>) => {
      context.commit('setState', { 'state.isCar': false });
      await ownCar.查询我的车辆(context);
      context.commit('setState', { 'state.isCar': true });
    }),

    查询常见问题信息: newestOnly(async ({ commit }: StoreContext<SellTabState>) => {
      commit('setState', { 'state.isQut': false });
      const questions = await listRecords<Question>(vyk, 'questions_answers_admin.list', listKwargs({ limit: 0 }));
      commit('setState', {
        'state.queItem': questions.map(({ data }) => ({ ...data, show: false })),
        'state.isQut': true,
      });
    }),

    展示收起({ state, commit }, { context: { eventData: tapped } }: BoundEvent<{ eventData: Question }>) {
      const questions = state.queItem?.map((item) =>
        item.name === tapped.name ? { ...item, show: !item.show } : item,
      );
      commit('setState', { 'state.queItem': questions ?? null });
    },

    topage({ state }, { context: { eventData: link } }: BoundEvent<{ eventData: Link }>) {
      // The sale form looks for a car itself, so only somebody who is known to have none adds one first.
      const page = link === 'page3' && state.isCar && !state.myCar ? 'add_my_car' : link;
      vyk.app.goToPappUrl(page, { pageName: 'page6' }, { redirectTo: false });
    },
  });
}

export type SellTabProps = PageProps<typeof sellTabStore>;
