/*
 * Composes the wide banners of the mall: a ground fading from left to right, two pale discs, two
 * goods and two lines of text. One brush serves the whole banner, so that both goods and the
 * ground share one set of definitions.
 */
import { byName } from '../../../media/picture.ts';
import { tone } from '../../../media/svg.ts';
import { box, Brush, disc, placed, words } from './brush.ts';
import { paintGoods } from './drawGoods.ts';

interface Banner {
  title: string;
  line: string;
  ground: string;
  /**
   * Exactly two are needed, the large one first. Kind and colour must be keys in drawGoods.ts,
   * since paintGoods doesn't check them.
   */
  goods: [kind: string, color: string][];
}

const banners: Record<string, Banner> = {
  care: {
    title: '换季保养专场',
    line: '机油、滤芯满 300 减 30',
    ground: '#f58a2e',
    goods: [
      ['oil', 'red'],
      ['oilfilter', 'blue'],
    ],
  },
  tyres: {
    title: '高原路，稳稳走',
    line: '轮胎与刹车，到店即装',
    ground: '#3583d6',
    goods: [
      ['tyre', 'red'],
      ['brake', 'red'],
    ],
  },
  electric: {
    title: '车载好物',
    line: '记录仪、充气泵，会员更省',
    ground: '#27a184',
    goods: [
      ['dashcam', 'black'],
      ['pump', 'gold'],
    ],
  },
};

/**
 * At these scales the goods' base line of 650 comes to 650 × .6 − 40 = 350 and 650 × .4 + 100 =
 * 360, inside the height of 400.
 */
export const drawMallBanner = byName(banners, ({ title, line, ground, goods: [large, small] }) => {
  const brush = new Brush();
  const content =
    box(0, 0, 1000, 400, 0, brush.paints.across([0, tone(ground, -0.12)], [1, tone(ground, 0.35)])) +
    [280, 190].map((radius) => disc(760, 200, radius, '#fff', 'opacity=".14"')).join('') +
    placed('translate(460 -40) scale(.6)', paintGoods(brush, ...large)) +
    placed('translate(700 100) scale(.4)', paintGoods(brush, ...small)) +
    words(56, 190, 64, '#fff', title, 'start') +
    words(58, 256, 32, '#ffffffe0', line, 'start');
  return { size: [1000, 400], content: brush.paints.definitions + content };
});
