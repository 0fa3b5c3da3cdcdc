import type { Route } from '../../feature.ts';
import { HttpError } from '../../http/httpError.ts';
import { toPng } from '../../media/toPng.ts';
import { drawQrCode, fitsQrCode } from './drawQrCode.ts';

/** The second has the ending by which a phone's album knows a picture. */
const paths = ['/store/qrcode/', '/store/qrcode.png'];

const leastWidth = 600;
const usualBorder = 4;
const widestBorder = 20;

/** Answers a picture of the code of `data`, with `border` free modules around it. */
export const serveQrCode: Route = (_backend, _request, response, { pathname, searchParams }) => {
  if (!paths.includes(pathname)) return false;
  const text = searchParams.get('data') ?? '';
  if (!fitsQrCode(text)) throw new HttpError(400, '二维码内容为空或过长');

  const border = searchParams.get('border') ?? '';
  const { size, content } = drawQrCode(text, /^\d+$/.test(border) ? Math.min(+border, widestBorder) : usualBorder);
  const scale = Math.ceil(leastWidth / size[0]);
  const side = size[0] * scale;
  const picture = toPng({ size: [side, side], content: `<g transform="scale(${scale})">${content}</g>` });
  response.writeHead(200, { 'Content-Type': 'image/png', 'Cache-Control': 'public, max-age=2592000' }).end(picture);
  return true;
};
