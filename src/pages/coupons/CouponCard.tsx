/*
 * Draws one coupon as a ticket, with the reward at the left, the title, validity and notes beside
 * it, and an optional caption on a stub at the right. The kind decides which term serves as title,
 * how the validity is worded and how wide the parts are, while `isActive` decides the colours and
 * whether taps are taken. The ticket's shape is an SVG behind the content, drawn from the same
 * widths, so drawing and layout have to change together.
 */
import { View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcSvgXml, ZorbelcText, ZorbelcView } from '../../runtime/views';
import type { CouponTerms } from '../common/coupons/coupon';
import { dailyWindowOf, endOf, rewardOf, validityOfModel } from './couponTexts';
import { drawTicket } from './pictures';

/**
 * In design pixels. It sizes both the card and its drawing, and lists reckon their row height from
 * it.
 */
export const CARD_HEIGHT = 86;

/** A model is offered in an activity's panel; a user's own coupon stands on the page. Widths are design pixels. */
const kinds = {
  model: { title: 'name', titleLines: 1, validity: validityOfModel, box: 280, reward: 63, text: 140, caption: 50 },
  own: { title: 'summary', titleLines: 2, validity: endOf, box: 300, reward: 70, text: 150, caption: 55 },
} as const;

/**
 * The card reads either look by the same keys, so a colour added to one is needed in the other. In
 * the active `chip`, `0f` is appended as the alpha pair, 15 of 255 or about 6%, which requires
 * `colors.red` to be a six-digit hex colour.
 */
const looks = {
  active: {
    ground: '#fff7f6',
    line: '#fbc4c4',
    accent: colors.red,
    condition: colors.textSoft,
    chip: `${colors.red}0f`,
    window: colors.red,
    caption: colors.red,
  },
  inactive: {
    ground: colors.white,
    line: colors.border,
    accent: colors.textSecondary,
    condition: colors.textMuted,
    chip: colors.pageLight,
    window: '#888888',
    caption: colors.textMuted,
  },
};

/** Longer figures are drawn smaller, to stay within their block. */
const LONGEST_LARGE_FIGURE = 3;

interface CouponCardProps {
  kind: keyof typeof kinds;
  terms: CouponTerms;
  isActive: boolean;
  /** The small grey line under the conditions. */
  extra?: string | null;
  /**
   * Without a caption no stub is laid out, so `onCaptionClick` has nothing to hang on.
   */
  caption?: string;
  /** Only an active card takes a tap: on its caption, or anywhere. */
  onCaptionClick?: () => void;
  onClick?: () => void;
}

export function CouponCard({ kind, terms, isActive, extra, caption, onCaptionClick, onClick }: CouponCardProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // Whatever is not named here counts as a width, so a new field in `kinds` that is no width must
  // be named as well. The title's line count holds for active cards only; an inactive card gets
  // two lines whatever its kind.
  const { title, titleLines, validity, ...widths } = kinds[kind];
  const look = isActive ? looks.active : looks.inactive;
  // An unknown reward type brings only a condition, and the empty default keeps `figure.length`
  // usable. The decimal point counts towards the length: "8.5" has three characters and is drawn
  // large, "19.9" has four and is drawn small.
  const { sign, figure = '', unit, condition } = rewardOf(terms, t);
  // Empty for a coupon without a daily window, and its line is then left out.
  const dailyWindow = dailyWindowOf(terms, t);
  // Made in unscaled design pixels, while the view that holds it is scaled with `pm`. The sum
  // `widths.caption + gap.xs` also sizes the stub below, so both places must keep the same
  // formula.
  const ticket = drawTicket(widths.box, CARD_HEIGHT, widths.caption + gap.xs, look.ground, look.line);

  // The ticket comes first and is positioned absolutely, so the later children are painted over
  // it. An inactive card passes undefined to both tap targets, which lets callers hand over their
  // handlers without checking.
  return (
    <ZorbelcView style={[styles.card, { width: pm(widths.box) }]} onClick={isActive ? onClick : undefined}>
      <ZorbelcSvgXml xml={ticket} style={[styles.ticket, { width: pm(widths.box) }]} />
      <View style={[styles.reward, { width: pm(widths.reward) }]}>
        <ZorbelcText style={[styles.signs, { color: look.accent }]} numberOfLines={1}>
          {sign}
          <ZorbelcText style={figure.length > LONGEST_LARGE_FIGURE ? styles.longFigure : styles.figure}>
            {figure}
          </ZorbelcText>
          {unit}
        </ZorbelcText>
        <ZorbelcText style={[styles.condition, { color: look.condition }]}>{condition}</ZorbelcText>
      </View>
      <View style={[styles.texts, { width: pm(widths.text) }]}>
        <ZorbelcText style={styles.title} numberOfLines={isActive ? titleLines : 2}>
          {t(terms[title] ?? '')}
        </ZorbelcText>
        <ZorbelcText style={[styles.chip, { color: look.accent, backgroundColor: look.chip }]} numberOfLines={1}>
          {validity(terms, t)}
        </ZorbelcText>
        {dailyWindow ? (
          <ZorbelcText style={[styles.note, { color: look.window }]} numberOfLines={1}>
            {dailyWindow}
          </ZorbelcText>
        ) : null}
        {extra ? (
          <ZorbelcText style={styles.note} numberOfLines={1}>
            {t(extra)}
          </ZorbelcText>
        ) : null}
      </View>
      {caption ? (
        <ZorbelcView
          style={[styles.stub, { width: pm(widths.caption + gap.xs) }]}
          onClick={isActive ? onCaptionClick : undefined}
        >
          <ZorbelcText style={font.smallBold(pm, look.caption)}>{t(caption)}</ZorbelcText>
        </ZorbelcView>
      ) : null}
    </ZorbelcView>
  );
}

/**
 * Ticket and stub are absolute and take no room in the row, so only the reward and the texts share
 * it. Widths are missing here because they depend on the kind and are added at render.
 */
const stylesFor = makeStyles((pm) => ({
  card: {
    height: pm(CARD_HEIGHT),
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    paddingLeft: pm(gap.sm),
  },
  ticket: { position: 'absolute', top: 0, left: 0, height: pm(CARD_HEIGHT) },
  reward: { alignItems: 'center' },
  signs: { fontSize: pm(11), lineHeight: pm(30), fontWeight: 'bold' },
  figure: { fontSize: pm(24) },
  longFigure: { fontSize: pm(17) },
  condition: { ...font.tiny(pm), textAlign: 'center' },
  texts: { marginLeft: pm(gap.md), alignItems: 'flex-start', gap: pm(2) },
  title: { ...font.smallBold(pm), lineHeight: pm(16) },
  chip: { fontSize: pm(9), lineHeight: pm(15), paddingHorizontal: pm(4), borderRadius: pm(3) },
  note: { fontSize: pm(9), lineHeight: pm(12), color: colors.textMuted },
  stub: { position: 'absolute', top: 0, right: 0, bottom: 0, alignItems: 'center', justifyContent: 'center' },
}));
