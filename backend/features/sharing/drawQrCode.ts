/*
 * Turns a text into a vector picture of its QR code, drawing the dark modules as unit squares of
 * one path. The limit on length is a separate test for callers to make first, as the drawing
 * doesn't repeat it.
 */
import { loadPackage } from '../../loadPackage.ts';
import type { Picture } from '../../media/picture.ts';

const mostBytes = 2000;

/**
 * Bytes count, not characters: 700 Chinese characters take 2100 bytes in UTF-8 and don't fit.
 */
export const fitsQrCode = (text: string) => text !== '' && Buffer.byteLength(text) <= mostBytes;

/** One unit a module, on white, with `border` free modules around it. */
export function drawQrCode(text: string, border: number): Picture {
  const { create }: typeof import('qrcode') = loadPackage('qrcode');
  const { modules } = create(text, { errorCorrectionLevel: 'M' });
  const side = modules.size + 2 * border;
  let squares = '';
  for (let row = 0; row < modules.size; row += 1) {
    for (let column = 0; column < modules.size; column += 1) {
      if (modules.get(row, column)) squares += `M${column + border} ${row + border}h1v1h-1z`;
    }
  }
  return {
    size: [side, side],
    content: `<rect width="${side}" height="${side}" fill="#fff"/><path d="${squares}" shape-rendering="crispEdges"/>`,
  };
}
