/*
 * Holds the wording, button, colours and car for two coupon banners, under the names by which
 * `byName` in the feature definition looks them up.
 */
import type { Banner } from '../../media/banners.ts';

export const banners: Record<string, Banner> = {
  coupons: {
    title: '先领券，再下单',
    line: '养车、购车，热门活动都在这里',
    button: '去领券',
    ground: ['#ff6a4d', '#e6222e'],
    car: { body: 'sedan', paint: 'white', design: 31 },
  },
  memberday: {
    title: '雪域会员日',
    line: '每周一天，车品低至 8.8 折',
    button: '领会员券',
    ground: ['#8a63e8', '#5536b8'],
    car: { body: 'suv', paint: 'silver', design: 2 },
  },
};
