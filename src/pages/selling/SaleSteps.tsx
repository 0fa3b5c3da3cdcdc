/*
 * Draws a fixed strip of the four steps of selling a car, with a line of promises below it. It
 * takes no props: scaling and translation come from usePage, and the steps from a constant. The
 * first step is therefore highlighted at all times, whatever the state of a sale.
 */
import CarFront from 'lucide-react-native/icons/car-front';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import FilePenLine from 'lucide-react-native/icons/file-pen-line';
import HandCoins from 'lucide-react-native/icons/hand-coins';
import IdCard from 'lucide-react-native/icons/id-card';
import Zap from 'lucide-react-native/icons/zap';
import { Fragment } from 'react';
import { View } from 'react-native';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';
import { Card } from '../common/views';

/**
 * Spread into the three steps after the first. `color` paints both icon and caption, `background`
 * the circle behind the icon.
 */
const toCome = { color: colors.textSecondary, background: colors.page };
/**
 * The captions double as React keys, so no two may be alike.
 */
const steps = [
  { caption: '验车况', icon: CarFront, color: colors.accent, background: colors.accentTint },
  { caption: '去卖车', icon: HandCoins, ...toCome },
  { caption: '签合同', icon: FilePenLine, ...toCome },
  { caption: '办过户', icon: IdCard, ...toCome },
];

export function SaleSteps() {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  // An arrow goes before each step except the first, so four steps get three arrows. The Fragment
  // keeps arrow and step direct children of the row, where flex: 1 shares out the width that the
  // arrows leave.
  return (
    <Card title="4步卖车" titleGap={gap.md}>
      <View style={styles.steps}>
        {steps.map(({ caption, icon: Picture, color, background }, index) => (
          <Fragment key={caption}>
            {index > 0 && (
              <View style={styles.arrow}>
                <ChevronRight size={pm(14)} color={colors.disabled} />
              </View>
            )}
            <View style={styles.step}>
              <View style={[styles.circle, { backgroundColor: background }]}>
                <Picture size={pm(20)} color={color} strokeWidth={1.7} />
              </View>
              <ZorbelcText style={font.caption(pm, color)}>{t(caption)}</ZorbelcText>
            </View>
          </Fragment>
        ))}
      </View>
      <View style={styles.strip}>
        <ZorbelcText style={styles.promise}>{t('卖车不用到处问，一键卖出最高价')}</ZorbelcText>
        <Zap size={pm(11)} color={colors.accent} fill={colors.accent} />
        <ZorbelcText style={font.caption(pm, colors.accent)}>{t('速度快')}</ZorbelcText>
      </View>
    </Card>
  );
}

/**
 * The arrow is as high as the circle, 40, which centres it on the circle and not on circle and
 * caption together; the radius of 20 is half of that. Change the three together.
 */
const stylesFor = makeStyles((pm) => ({
  steps: { flexDirection: 'row' },
  step: { flex: 1, alignItems: 'center', gap: pm(gap.xs) },
  circle: { width: pm(40), height: pm(40), borderRadius: pm(20), alignItems: 'center', justifyContent: 'center' },
  arrow: { height: pm(40), justifyContent: 'center' },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(2),
    marginTop: pm(gap.lg),
    padding: pm(gap.sm),
    borderRadius: pm(radius.small),
    backgroundColor: colors.page,
  },
  promise: { ...font.caption(pm, colors.textSecondary), flex: 1 },
}));
