import type { Feature } from '../../feature.ts';
import { paintBanner, type Banner } from '../../media/banners.ts';
import { byName } from '../../media/picture.ts';
import { orderPaid } from '../orders/hooks.ts';
import { updateAverageSpend } from './averageSpend.ts';
import { seedDirectory } from './sample.ts';

const banners: Record<string, Banner> = {
  flagship: {
    title: '雪域车品旗舰店',
    line: '拉萨仓现货，当天发出',
    button: '进店看看',
    ground: ['#f2595e', '#c9222b'],
    car: { body: 'suv', paint: 'white', design: 2 },
  },
};

/** The stores around those whose goods the mall shows. Their tables and methods are the merchants'. */
export const storeDirectory = {
  listeners: [orderPaid.on(updateAverageSpend)],
  pictures: { banner: byName(banners, paintBanner) },
  sample: seedDirectory,
} satisfies Feature;
