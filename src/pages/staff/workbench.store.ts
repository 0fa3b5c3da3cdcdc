/*
 * Fetches the car figures when the page loads and keeps them in the state for the counters.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { granted } from '../../runtime/refusal';
import { defineStore } from '../../runtime/store';

/** The cars awaiting review, those on sale, and those sold today. */
export type CarFigures = Partial<Record<'sh_car' | 'zs_car' | 'jrcs_car', number | null>>;

/**
 * Null until the reply has come, so readers must allow for it.
 */
const initialState: { car_st: CarFigures | null } = { car_st: null };

export const workbenchStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    // Bound to the load and not to each show, so coming back to the page asks for nothing.
    async onLoad({ commit }) {
      commit('setState', { 'state.car_st': granted(await vyk.app.run<CarFigures>('vehicle_statistics', {})) });
    },
  });

export type WorkbenchProps = PageProps<typeof workbenchStore>;
