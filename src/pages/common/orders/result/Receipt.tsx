/*
 * Draws the receipt in layers: a red band with a dark slot, the white paper over it, and a torn
 * edge as an SVG below. The paper overlaps the band through a negative margin, so the heights in
 * the styles depend on each other.
 */
import { View } from 'react-native';
import { colors, gap, makeStyles } from '../../../../runtime/looks';
import { usePage } from '../../../../runtime/pageContext';
import { LinearGradientView, ZorbelcSvgXml } from '../../../../runtime/views';
import { Amount, Divider, ValueRow } from '../../views';
import type { AmountProps } from '../../views/Amount';

const SLOT_RED = '#c4121d';
/**
 * The two digits appended are the alpha, so `colors.red` has to be a six-digit hex colour. 59 is
 * 89 of 255, about 35%, fading to nothing.
 */
const SLOT_SHADE = [`${colors.red}59`, `${colors.red}00`] as const;

const WIDTH = 280;
/**
 * Each tooth is 14 wide and 6 deep, so 280 / 14 gives 20 teeth. Keep the width a multiple of 14:
 * `repeat` drops a fraction, and the edge would end short of the paper.
 */
const TORN_EDGE = `<svg viewBox="0 0 ${WIDTH} 6"><path d="M0 0${'l7 6 7-6'.repeat(WIDTH / 14)}z" fill="#fff"/></svg>`;

/**
 * Captions serve as React keys, so they must be unique within a receipt.
 */
export interface ReceiptProps {
  amount: Pick<AmountProps, 'value' | 'format' | 'prefix'>;
  rows: { caption: string; value?: string | number | null }[];
}

/** A slip of paper that comes out of a slot in the red band above it. */
export function Receipt({ amount, rows }: ReceiptProps) {
  const styles = stylesFor(usePage().pm);
  return (
    <>
      <View style={styles.band}>
        <View style={styles.slot} />
      </View>
      <View style={styles.paper}>
        <LinearGradientView colors={SLOT_SHADE} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.shade} />
        <View style={styles.content}>
          <Amount {...amount} color={colors.text} fontSize={26} style={styles.amount} />
          <Divider room={gap.lg} />
          {rows.map((row) => (
            <ValueRow key={row.caption} {...row} lines={1} captionWidth={64} />
          ))}
        </View>
      </View>
      <ZorbelcSvgXml xml={TORN_EDGE} style={styles.edge} />
    </>
  );
}

/**
 * With a band of 44 and a margin of -38, the paper starts 6 below the band's top, at the middle of
 * the 12 high slot.
 */
const stylesFor = makeStyles((pm) => ({
  band: { height: pm(44), marginTop: -1, backgroundColor: colors.red },
  slot: { height: pm(12), marginHorizontal: pm(gap.md), borderRadius: pm(6), backgroundColor: SLOT_RED },
  paper: { alignSelf: 'center', width: pm(WIDTH), marginTop: pm(-38), backgroundColor: colors.white },
  shade: { height: pm(4) },
  content: { padding: pm(gap.xl), paddingTop: pm(gap.xl) },
  amount: { textAlign: 'center' },
  edge: { alignSelf: 'center', width: pm(WIDTH), height: pm(6), marginTop: -1 },
}));
