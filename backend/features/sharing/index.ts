import type { Feature } from '../../feature.ts';
import { displayOf } from '../../records/index.ts';
import { drawThumbnail } from './drawPoster.ts';
import { methods } from './methods.ts';
import { serveQrCode } from './serveQrCode.ts';
import * as tables from './tables.ts';

export const sharing: Feature = {
  tables,
  methods,
  routes: [serveQrCode],
  modules: ['qorshare'],
  pictures: { poster: drawThumbnail },
  english: {
    分享海报: 'Poster',
    分享标题: 'Share',
    海报模版: 'Design',
    微信分享: 'Send by WeChat',
    请等待图片加载成功: 'Please wait for the poster',
    '请先安装微信 App': 'Please install WeChat first',
  },
  sample(seeder) {
    (['sunrise', 'night', 'paper'] as const).forEach((design, order) => {
      const name = displayOf(tables.templateTable, 'design', design);
      seeder.add(tables.templateTable, { name, image: `poster/${design}.svg`, design, order });
    });
  },
};
