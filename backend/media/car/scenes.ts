/*
 * Paints the background that a car stands in front of, filling the whole 1200 by 800 picture.
 * `drawScene` picks one function from a list, and each returns its layers as one string, from the
 * farthest to the nearest. They share one horizon where the ground begins, so the same car
 * position suits every scene.
 */
import { curve, path, points } from '../svg.ts';
import type { Paints, Point } from '../svg.ts';

const rect = (x: number, y: number, width: number, height: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}"${more}/>`;

/**
 * The ground heights below are written out to match: 470 + 330 = 800, and in the street 26 of
 * pavement plus 304 of road. Changing this number means changing those too, or the ground no
 * longer ends at the picture's edge.
 */
const horizon = 470;

/** A room of one colour with a lamp above, as cars are photographed in for a catalogue. */
const studio = (paints: Paints, wall: string, floor: string, light = '#ffffff') =>
  rect(0, 0, 1200, 800, paints.down([0, wall], [0.52, light], [0.6, floor], [1, wall])) +
  `<ellipse cx="600" cy="300" rx="560" ry="260" fill="${paints.round([0, light, 0.9], [1, light, 0])}"/>`;

function showroom(paints: Paints): string {
  // The panes are 210 wide and stand 240 apart, so the last one runs to 1230 and is cut by the
  // picture's edge. Their reflections on the floor use the same positions.
  const panes = [60, 300, 540, 780, 1020]
    .map((x) => rect(x, 90, 210, 350, paints.down([0, '#dbe9f5'], [1, '#f4f9fd'])) + path3(x))
    .join('');
  const lamps = [120, 480, 840].map((x) => rect(x, 34, 240, 9, '#ffffff', ' rx="4"')).join('');
  return (
    rect(0, 0, 1200, horizon, paints.down([0, '#c6ccd4'], [1, '#dde2e8'])) +
    panes +
    lamps +
    rect(0, horizon - 22, 1200, 22, '#b9c0c9') +
    rect(0, horizon, 1200, 330, paints.down([0, '#d3d8df'], [1, '#eceff3'])) +
    [60, 300, 540, 780, 1020]
      .map((x) => rect(x, horizon, 210, 190, paints.down([0, '#ffffff', 0.55], [1, '#ffffff', 0])))
      .join('')
  );
}

/** The slanting light on a window pane. */
const path3 = (x: number) =>
  `<path d="${path([
    [x + 40, 440],
    [x + 110, 90],
    [x + 160, 90],
    [x + 90, 440],
  ])}" fill="#fff" opacity=".5"/>`;

function street(paints: Paints): string {
  // Left edge, height and width of each house.
  const houses: [number, number, number][] = [
    [0, 190, 110],
    [100, 130, 90],
    [205, 230, 130],
    [350, 170, 80],
    [440, 250, 140],
    [600, 150, 96],
    [710, 210, 120],
    [850, 120, 84],
    [950, 240, 130],
    [1095, 180, 110],
  ];
  // The same houses serve twice. This paler row is 40 further left and 60 taller, so it shows
  // above and between the near ones: the third spans 165 to 295 here and 205 to 321 in front.
  const far = houses
    .map(([x, height, width]) => rect(x - 40, horizon - height - 60, width, height + 60, '#d3dfea'))
    .join('');
  const near = houses
    .map(([x, height, width], index) =>
      rect(x, horizon - height, width - 14, height, index % 2 ? '#c0cfdd' : '#c8d6e2'),
    )
    .join('');
  const trees = [70, 330, 585, 835, 1110]
    .map(
      (x) =>
        rect(x - 3, horizon - 60, 6, 60, '#8b9a8f') +
        `<ellipse cx="${x}" cy="${horizon - 82}" rx="36" ry="44" fill="#a5c2ad"/>`,
    )
    .join('');
  return (
    rect(0, 0, 1200, horizon, paints.down([0, '#bcd8ef'], [1, '#f1f6fa'])) +
    far +
    near +
    trees +
    rect(0, horizon, 1200, 26, '#dfe3e7') +
    rect(0, horizon + 26, 1200, 304, paints.down([0, '#a5adb6'], [1, '#c3c9d0'])) +
    rect(0, 720, 1200, 7, '#ffffff', ' opacity=".65"')
  );
}

function plateau(paints: Paints): string {
  const ridge = (line: Point[], fill: string) =>
    `<path d="${path([[0, horizon], ...line, [1200, horizon]])}" fill="${fill}"/>`;
  const peaks = points(
    '0,300 110,240 190,290 330,130 430,230 520,190 640,290 790,110 900,230 980,180 1110,280 1200,230',
  );
  // Each cap starts at the tip of a peak in `peaks`, such as 330,130, so the two lists have to
  // change together.
  const snow: Point[][] = [
    points('330,130 262,215 300,204 322,232 352,200 378,224 400,200'),
    points('790,110 712,198 752,188 782,222 812,186 842,212 872,198'),
    points('980,180 930,215 968,210 990,228 1028,216'),
    points('110,240 72,262 104,262 130,272 156,264'),
  ];
  return (
    rect(0, 0, 1200, horizon, paints.down([0, '#7fb4e0'], [1, '#e3f0f9'])) +
    `<g fill="#fff" opacity=".75"><ellipse cx="220" cy="90" rx="120" ry="17"/><ellipse cx="290" cy="76" rx="70" ry="15"/><ellipse cx="1000" cy="70" rx="110" ry="14"/></g>` +
    ridge(peaks, paints.down([0, '#8ea6bf'], [1, '#bccbd8'])) +
    snow.map((cap) => `<path d="${path(cap)}" fill="#fff"/>`).join('') +
    `<path d="${curve(points('0,400 180,372 420,410 700,378 960,408 1200,376'))}V${horizon}H0Z" fill="#a9b98f"/>` +
    `<path d="${curve(points('0,440 260,424 560,448 860,428 1200,446'))}V${horizon}H0Z" fill="#93a77a"/>` +
    rect(0, horizon, 1200, 330, paints.down([0, '#b4b3ab'], [1, '#cfcdc4']))
  );
}

/**
 * The sun reaches down to 426, and the hills painted after it hide its lower part. Each hill's
 * curve stays open, so that the text behind it can lead down to the horizon, back to the left edge
 * and close the area.
 */
function evening(paints: Paints): string {
  return (
    rect(0, 0, 1200, horizon, paints.down([0, '#8fb0d9'], [0.6, '#f6cfae'], [1, '#fdebd2'])) +
    `<circle cx="880" cy="372" r="54" fill="#fff3dc" opacity=".9"/>` +
    `<path d="${curve(points('0,380 200,330 420,388 660,340 900,398 1200,346'))}V${horizon}H0Z" fill="#bfa9b0"/>` +
    `<path d="${curve(points('0,428 280,396 600,436 880,408 1200,432'))}V${horizon}H0Z" fill="#a8959f"/>` +
    rect(0, horizon, 1200, 330, paints.down([0, '#cdc3bd'], [1, '#e9e1da']))
  );
}

/**
 * The position in this list is the scene digit in a picture's name, so a new order would change
 * what existing names show.
 */
const scenes = [
  (paints: Paints) => studio(paints, '#dce3ea', '#cfd7df'),
  showroom,
  plateau,
  street,
  (paints: Paints) => studio(paints, '#e9e2d8', '#ddd3c6', '#fffdf9'),
  evening,
];

/**
 * Digits beyond the list start over: 6 gives the same scene as 0, and 9 the same as 3.
 */
export const drawScene = (index: number, paints: Paints) => scenes[index % scenes.length](paints);
