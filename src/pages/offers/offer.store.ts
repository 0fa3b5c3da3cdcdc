/*
 * Makes the store behind an offer page: it loads the advertisement of one type and opens the page
 * that the button names.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageName } from '../../runtime/pageNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { pageLoad } from '../common/behaviours';
import { advertisementState, queryAdvertisement, type AdvertisementState, type OfferType } from './advertisement';

export const offerStore = (type: OfferType) => (vyk: DarurVykProxy) => {
  // pageLoad's onShow handler is registered below under the name onLoad.
  const { onShow: onLoad, retry } = pageLoad<AdvertisementState, '广告查询'>(vyk, {
    flag: 'isReady',
    // Goes through dispatch, so the name must match the action registered below.
    load: ({ dispatch }) => dispatch('广告查询'),
  });
  return defineStore(advertisementState, {
    onLoad,
    retry,
    广告查询: queryAdvertisement(vyk, type),
    // The target comes with the tap, so the store knows no offer's button.
    topage: (_context, { context: { eventData: page } }: BoundEvent<{ eventData: PageName }>) =>
      vyk.app.goToPappUrl(page),
  });
};

export type OfferProps = PageProps<ReturnType<typeof offerStore>>;
