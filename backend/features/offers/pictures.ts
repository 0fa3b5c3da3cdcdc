/*
 * Draws the pictures for the company's offers as SVG: carousel slides, a strip of steps and a
 * banner for the service centre. The texts, colours and glyphs of slides and steps come from
 * `themes`, so a new offer needs only an entry there. Each drawing joins its shapes from back to
 * front, as later SVG elements cover earlier ones. Where gradients are used, their definitions are
 * put before the content.
 */
import { drawCar, paintColors } from '../../media/car/exterior.ts';
import { drawGlyph } from '../../media/icons.ts';
import { byName, type Picture } from '../../media/picture.ts';
import { tone } from '../../media/svg.ts';
import { box, Brush, disc, placed, shape, stroke, words } from '../mall/pictures/brush.ts';
import { paintGoods } from '../mall/pictures/drawGoods.ts';

/**
 * `body` and `paint` choose the car on the slide. Both are plain strings, so the type doesn't
 * catch a misspelt one.
 */
type Slide = [title: string, line: string, body: string, paint: string];
type Step = [glyph: string, title: string, line: string];

interface Theme {
  color: string;
  glyph: string;
  slides: Slide[];
  heading: string;
  steps: Step[];
}

export const themes = {
  school: {
    color: '#4f6df5',
    glyph: 'school',
    slides: [
      ['一人一车', '固定教练，随到随学', 'sedan', 'white'],
      ['市区接送', '练车时间手机上约', 'mpv', 'silver'],
      ['一费到底', '补考不另收培训费', 'mini', 'orange'],
    ],
    heading: '四步拿到驾照',
    steps: [
      ['document', '报名', '当天建档'],
      ['school', '练车', '自由预约'],
      ['badge', '考试', '教练陪考'],
      ['key', '领证', '最快 45 天'],
    ],
  },
  transport: {
    color: '#1b94ab',
    glyph: 'transport',
    slides: [
      ['门到门托运', '下单 24 小时内取车', 'pickup', 'white'],
      ['全程投保', '装车前后拍照存档', 'suv', 'red'],
      ['板车直达', '进藏出藏，每周发车', 'offroad', 'gold'],
    ],
    heading: '托运只需四步',
    steps: [
      ['document', '下单', '专人回电'],
      ['search', '验车', '逐处拍照'],
      ['transport', '运输', '位置可查'],
      ['key', '交车', '验收付款'],
    ],
  },
  instalment: {
    color: '#f2701d',
    glyph: 'instalment',
    slides: [
      ['首付低至 10%', '12 至 48 期任选', 'coupe', 'white'],
      ['最快 1 小时', '资料齐全，当天审批', 'suv', 'blue'],
      ['费用透明', '提前还款无违约金', 'hatch', 'silver'],
    ],
    heading: '分期购车流程',
    steps: [
      ['used', '选车', '定好方案'],
      ['document', '申请', '提交资料'],
      ['shield', '审批', '专人跟进'],
      ['key', '提车', '签约即提'],
    ],
  },
  partner: {
    color: '#e6532a',
    glyph: 'partner',
    slides: [
      ['城市合伙人', '把好车带到更多城市', 'mpv', 'white'],
      ['车源共享', '每台经过 218 项检测', 'wagon', 'blue'],
      ['开店有人带', '选址、培训、系统全包', 'suv', 'black'],
    ],
    heading: '加入我们',
    steps: [
      ['document', '申请', '在线填写'],
      ['search', '审核', '3 个工作日'],
      ['partner', '签约', '实地考察'],
      ['merchant', '开业', '驻店辅导'],
    ],
  },
} satisfies Record<string, Theme>;

function paintSlide({ color, glyph }: Theme, [title, line, body, paint]: Slide, index: number): Picture {
  const { paints } = new Brush();
  // `design` comes out as 2, 12 and 22 for a theme's three slides, so their cars differ in more
  // than body and paint.
  const looks = { body, color: paintColors[paint], design: 2 + index * 10, electric: false };
  const content =
    box(0, 0, 960, 540, 0, paints.across([0, tone(color, -0.12)], [1, tone(color, 0.35)])) +
    [340, 240].map((radius) => disc(700, 260, radius, '#fff', 'opacity=".1"')).join('') +
    shape('M0 440q240-56 480-18t480-26v144H0z', '#fff', 'opacity=".15"') +
    drawCar(looks, { turn: 46, rise: 9, distance: 15 }, paints, [330, 210, 590, 290]) +
    words(56, 140, 72, '#fff', title, 'start') +
    words(58, 206, 34, '#ffffffe0', line, 'start') +
    box(58, 256, 96, 96, 26, '#fff') +
    drawGlyph(glyph, color, 76, 274, 60);
  // `paints` has been passed to the drawing steps by now, so its definitions are read last, though
  // they come first in the picture.
  return { size: [960, 540], content: paints.definitions + content };
}

/**
 * Names count from 1 while `index` counts from 0. Each entry holds a function, so a slide is
 * painted only when asked for.
 */
const slides = Object.entries(themes).flatMap(([name, theme]) =>
  theme.slides.map((slide, index) => [`${name}-${index + 1}`, () => paintSlide(theme, slide, index)] as const),
);

/** "school-2" is the second picture of the driving school's carousel. */
export const drawSlide = byName(Object.fromEntries(slides), (paint) => paint());

/** How an offer goes, step by step. */
export const drawSteps = byName<Theme>(themes, ({ color, heading, steps }) => {
  const drawn = steps.map(([glyph, title, line], index) => {
    // The centres fall at 135, 365, 595 and 825, leaving 77 free on both sides of the 960 width. A
    // fifth step would land at 1055, outside the picture.
    const x = 135 + index * 230;
    // An arrow leads into every step but the first. It runs from x - 152 to x - 78, which leaves
    // 20 between it and the disc on either side. The glyph is 62 wide and starts at x - 31, 165,
    // so it sits in the middle of its disc.
    return (
      (index > 0 ? stroke(`M${x - 152} 196h74m-14-11 14 11-14 11`, tone(color, 0.55), 5) : '') +
      disc(x, 196, 58, '#fff') +
      drawGlyph(glyph, color, x - 31, 165, 62) +
      words(x, 306, 38, '#2b2b2b', title) +
      words(x, 354, 28, '#8a8f99', line)
    );
  });
  const content = box(0, 0, 960, 410, 0, tone(color, 0.91)) + words(480, 86, 44, color, heading) + drawn.join('');
  return { size: [960, 410], content };
});

export const drawServiceCentre = byName({ banner: ['爱车养护季', '保养、轮胎、美容，到店即做'] }, ([title, line]) => {
  // The whole brush is kept here, because `paintGoods` takes the brush itself and not just its
  // paints.
  const brush = new Brush();
  const content =
    box(0, 0, 960, 420, 0, brush.paints.across([0, '#222b3d'], [1, '#4a5b7d'])) +
    [290, 200].map((radius) => disc(720, 210, radius, '#fff', 'opacity=".08"')).join('') +
    placed('translate(440 -20) scale(.6)', paintGoods(brush, 'tyre', 'red')) +
    placed('translate(650 100) scale(.42)', paintGoods(brush, 'oil', 'gold')) +
    words(52, 190, 70, '#fff', title, 'start') +
    words(54, 256, 31, '#ffb37a', line, 'start');
  return { size: [960, 420], content: brush.paints.definitions + content };
});
