/*
 * Draws the selling feature's pictures as SVG: two wide banners and a smaller trade-in picture.
 * Each drawing makes its own Paints, which gathers the shared definitions while shapes are built,
 * and returns them in front of the content. drawings maps names to functions, so a picture is
 * drawn only when asked for.
 */
import { fonts } from '../../media/banners.ts';
import { drawCar, paintColors } from '../../media/car/exterior.ts';
import { byName, type Picture } from '../../media/picture.ts';
import { Paints } from '../../media/svg.ts';

type Box = [left: number, top: number, width: number, height: number];

const car = (paints: Paints, body: string, paint: string, design: number, box: Box) =>
  drawCar(
    { body, color: paintColors[paint], design, electric: false },
    { turn: 46, rise: 9, distance: 15 },
    paints,
    box,
  );

/**
 * The value goes into the markup as it is, so it must not contain an ampersand or an angle
 * bracket.
 */
const words = (x: number, y: number, size: number, weight: number, value: string) =>
  `<text x="${x}" y="${y}" font-family="${fonts}" font-size="${size}" font-weight="${weight}" fill="#fff">${value}</text>`;

/** A title over three ticked promises. It has no button, as a tap on it leads nowhere. */
function banner(title: string, promises: string[], body: string, design: number): Picture {
  const paints = new Paints();
  const ground = paints.line(
    [0, 0],
    [960, 480],
    [
      [0, '#ff9a4d'],
      [1, '#ff5a14'],
    ],
  );
  const ticks = promises.map((promise, index) => {
    // Rows lie 60 apart, so three promises stand at 226, 286 and 346.
    const y = 226 + index * 60;
    return (
      `<circle cx="72" cy="${y}" r="16" fill="#fff"/>` +
      `<path d="M64 ${y}l6 6 10-11" fill="none" stroke="#ff6600" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>` +
      words(102, y + 11, 31, 400, promise)
    );
  });
  // Later shapes cover earlier ones, so the ground comes first and the words after the car.
  const content =
    `<rect width="960" height="480" fill="${ground}"/>` +
    `<circle cx="710" cy="250" r="280" fill="#fff" opacity=".1"/><circle cx="710" cy="250" r="196" fill="#fff" opacity=".1"/>` +
    `<path d="M0 404q240-46 480-14t480-22v112H0z" fill="#fff" opacity=".13"/>` +
    car(paints, body, 'white', design, [420, 150, 510, 262]) +
    words(54, 138, 64, 700, title) +
    ticks.join('');
  // The definitions are read only now, after the car has had its chance to add to them.
  return { size: [960, 480], content: paints.definitions + content };
}

function tradeIn(): Picture {
  const paints = new Paints();
  // The orange car comes second and overlaps the silver one, so it appears in front.
  const content =
    `<ellipse cx="190" cy="150" rx="160" ry="84" fill="#fff1e6"/>` +
    car(paints, 'sedan', 'silver', 5, [6, 34, 190, 104]) +
    car(paints, 'suv', 'orange', 2, [96, 92, 258, 140]) +
    `<path d="M196 44q62-18 92 32m6-28-5 30-29-7" fill="none" stroke="#ff6600" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>`;
  return { size: [360, 240], content: paints.definitions + content };
}

const drawings = {
  tab: () => banner('卖车，当天出价', ['上门评估不收费', '过户手续全程代办', '签约次日到账'], 'suv', 2),
  form: () => banner('提交爱车信息', ['照片清晰，估价更准', '专人审核，及时答复', '随时查看办理进度'], 'sedan', 5),
  'trade-in': tradeIn,
};

export const drawSellingPicture = byName(drawings, (draw) => draw());
