/*
 * Arranges screenshots as columns on wide sheets and photographs each sheet in a page of its own.
 * Tall photos are first cut into several columns, which then fill the sheets in order, so one
 * photo may run over two sheets.
 */
import type { Browser } from 'playwright-core';

export interface Photo {
  name: string;
  png: Buffer;
  width: number;
  height: number;
}

const SHEET_WIDTH = 1640;
const TALLEST_COLUMN = 1250;
const GAP = 12;

/** A long page goes on in the next column. */
function columnsOf({ name, png, height: whole, width }: Photo) {
  // A photo 3000 high needs 3 columns of 1000 each, rather than two full ones and a short rest.
  const count = Math.ceil(whole / TALLEST_COLUMN);
  const height = Math.ceil(whole / count);
  return Array.from({ length: count }, (_, place) => ({
    name,
    html: `<div style="width: ${width}px">${name}${count > 1 ? ` ${place + 1}/${count}` : ''}
      <div style="height: ${height}px; overflow: hidden">
        <img style="margin-top: ${-place * height}px" src="data:image/png;base64,${png.toString('base64')}">
      </div></div>`,
  }));
}

/** Photos of one width side by side under their names, as many on a sheet as can still be read. */
export async function drawContactSheets(browser: Browser, photos: Photo[]) {
  const columns = photos.flatMap(columnsOf);
  // Photos 390 wide give 1640 / 402, so 4 columns. The first photo sets the width for all, and an
  // empty list fails here.
  const perSheet = Math.max(1, Math.floor(SHEET_WIDTH / (photos[0].width + GAP)));
  const page = await browser.newPage({ viewport: { width: SHEET_WIDTH, height: TALLEST_COLUMN + 100 } });
  const sheets: { png: Buffer; names: string[] }[] = [];
  while (columns.length > 0) {
    const own = columns.splice(0, perSheet);
    await page.setContent(
      `<main style="display: inline-flex; gap: ${GAP}px; padding: 0 6px 6px; background: #333; color: #fff;
        font: 15px/26px sans-serif; white-space: nowrap">${own.map(({ html }) => html).join('')}</main>`,
    );
    // A photo cut into columns is named once per sheet.
    sheets.push({ png: await page.locator('main').screenshot(), names: [...new Set(own.map(({ name }) => name))] });
  }
  await page.close();
  return sheets;
}
