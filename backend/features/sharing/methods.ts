import { createHash } from 'node:crypto';
import { wallClock } from '../../clock.ts';
import { drawPicture, type Picture } from '../../media/picture.ts';
import { toPng } from '../../media/toPng.ts';
import { arg, forAll, type MethodContext, type Methods } from '../../methods/index.ts';
import { refuse } from '../../records/index.ts';
import { fileTable } from '../../uploads/fileStore.ts';
import { drawPoster, posterBoxes } from './drawPoster.ts';
import { fitsQrCode } from './drawQrCode.ts';
import { readPicture } from './readPicture.ts';
import { posterTable, templateTable } from './tables.ts';

const usualPicture = 'car/suv-red-front-4-1.svg';
const usualAvatar = 'app/logo.svg';
const usualTitle = '买车卖车，就上 Rovaly';

/** What the app sends for a share that has no title: no headline for a poster that friends get to see. */
const untitled = '分享标题';

/** Each new title is another file, so only the posters made last stay. */
const keptPosters = 200;

/** The key of the poster's file, which is made at its first use. */
function fileOf(poster: Picture, { records, files }: MethodContext): string {
  const hash = createHash('sha256').update(poster.content).digest('hex');
  const known = records.find(posterTable, { hash });
  if (known) return known.data.key;
  for (const old of records.all(posterTable, {}, { order: ['-id'] }).slice(keptPosters - 1)) {
    records.remove(posterTable, old);
    const file = records.find(fileTable, { key: old.data.key });
    if (file) records.update(fileTable, file, { removal_date: wallClock() });
  }
  return records.create(posterTable, { hash, key: files.add('poster.png', toPng(poster)) }).data.key;
}

export const methods = {
  /** The name and the avatar that the page sends are not read: nobody recommends in another's name. */
  'qorshare_admin.get_image': forAll(
    { template_id: arg.id, share__name: arg.text, share__image: arg.text, share__qrcode: arg.text },
    ({ template_id, share__name, share__image, share__qrcode }, context) => {
      const { records, caller } = context;
      const template = records.get(templateTable, template_id);
      if (!template) return refuse('海报模版不存在');
      const link = URL.parse(share__qrcode)?.searchParams.get('data') ?? '';
      if (!fitsQrCode(link)) return refuse('分享链接为空或过长');

      const { _display_avatar, _hide_mobile_nickname = '' } = caller.siteuser ?? {};
      const poster = drawPoster({
        design: template.data.design,
        title: share__name && share__name !== untitled ? share__name : usualTitle,
        picture: readPicture(context, share__image, posterBoxes.picture) ?? drawPicture(usualPicture)!,
        link,
        avatar: readPicture(context, _display_avatar ?? '', posterBoxes.avatar) ?? drawPicture(usualAvatar)!,
        nickname: _hide_mobile_nickname,
      });
      return { status: 'success', object: { key: fileOf(poster, context) } };
    },
  ),
} satisfies Methods;
