/*
 * Loads the ads of one block and opens the link of a touched ad. The block's context, handed in by
 * the page around it, decides which group is asked for; onLoad copies its slug and style into the
 * state before func1 fetches the ads, and sets ready last.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { listRecords } from '../common/records/listRecords';
import type { DataRecord } from '../common/records/records';
import type { AdContext } from './adContext';

export type Ad = DataRecord<{ key_type?: 'image' | 'video'; key?: string; type?: string; vykhref?: string }>;

interface AdBlockState {
  ready: boolean;
  bannars: Ad[];
  style: AdContext['style'] | null;
  slug: string | null;
}

/** Ads of these kinds belong to the platform's other runtimes and lead nowhere here. */
const DEAD_KINDS = ['wechat', 'article', 'video'];

/** A long list has a block after every tenth car; those of one host share one answer. */
const loads = new WeakMap<AdContext, Promise<Ad[]>>();

const loadAds = (vyk: DarurVykProxy, slug: string | null): Promise<Ad[]> =>
  listRecords(vyk, 'qorads_web.list', { slug });

/**
 * Sharing goes by the identity of the context object, not by its slug: two contexts with equal
 * slugs load separately, and without a context nothing is shared.
 */
function loadAdsOf(vyk: DarurVykProxy, context: AdContext | null | undefined): Promise<Ad[]> {
  if (!context) return loadAds(vyk, null);
  const known = loads.get(context);
  if (known) return known;
  const load = loadAds(vyk, context.slug || null);
  // Stored before the answer is there, so blocks mounted at the same moment find the pending
  // promise. A failed one is removed again, letting a later block retry, while the callers still
  // receive the rejection.
  loads.set(context, load);
  load.catch(() => loads.delete(context));
  return load;
}

const initialState: AdBlockState = { ready: false, bannars: [], style: null, slug: null };

export const adBlockStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    async onLoad({ commit, dispatch }) {
      const context = vyk.app.getDirectContext<AdContext | null>().value;
      commit('setState', { 'state.slug': context?.slug || null, 'state.style': context?.style ?? null });
      await dispatch('func1');
      commit('setState', { 'state.ready': true });
    },

    async func1({ commit }) {
      commit('setState', { 'state.bannars': await loadAdsOf(vyk, vyk.app.getDirectContext<AdContext | null>().value) });
    },

    func2(_context, { context: { eventData: ad } }: BoundEvent<{ eventData: Ad }>) {
      // An ad without a type counts as a live one and follows its vykhref.
      const { type, vykhref } = ad.data;
      if (!DEAD_KINDS.includes(type ?? '')) vyk.goToHref(String(vykhref ?? ''), { redirectTo: false });
    },
  });

export type AdBlockProps = PageProps<typeof adBlockStore>;
