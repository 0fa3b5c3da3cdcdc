/*
 * Draws a membership card as a picture with its texts laid over it, as a tile or as a banner.
 * `kind` picks the ink and, together with `shape`, the picture, while `shape` also sets the size,
 * the padding and the part that reacts to a touch. Optional texts are left out when empty, so the
 * same component serves cards with much or little to say.
 */
import { View } from 'react-native';
import { font, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcView } from '../../runtime/views';
import { ImageBox } from '../../widgets/ImageBox';
import { Button, Line } from '../common/views';
import type { CardKind } from './cardRecords';

/**
 * One ink per kind colours the texts and the pill. The `Record` type makes the compiler ask for an
 * ink when a kind is added.
 */
const inks: Record<CardKind, string> = { free: '#6D3912', pay: '#494D5A', card: '#571C05' };

/**
 * The sizes in `fop` are three times the width and height, as 300 by 150 gives 900 by 450. The
 * heights appear again in `stylesFor` and must change with these. A new shape also needs a style
 * of the same name and a picture for each kind.
 */
const shapes = {
  tile: { width: 300, height: 150, fop: 'e,900,450' },
  banner: { width: 320, height: 180, fop: 'e,960,540' },
};

export interface CardFaceProps {
  kind: CardKind;
  /** A tile is touched as a whole; a banner heads a page, and only its pill is touched. */
  shape: keyof typeof shapes;
  /** Stands small before the title. */
  sign?: string;
  /**
   * A title of 0 is shown as "0"; only null and undefined become an empty text.
   */
  title?: string | number | null;
  subtitle?: string | null;
  note?: string;
  pill?: string;
  foot?: string;
  /**
   * Goes to the whole card for a tile and to the pill for a banner, so a banner without a pill
   * does not react to touches.
   */
  onClick?: () => void;
}

/** A card's picture with its texts over it. */
export function CardFace({ kind, shape, sign, title, subtitle, note, pill, foot, onClick }: CardFaceProps) {
  const styles = stylesFor(usePage().pm);
  const ink = { color: inks[kind] };
  // Decides where `onClick` goes, so that it is attached in one place and never to both the card
  // and its pill.
  const isTile = shape === 'tile';
  return (
    <ZorbelcView viewStyle={isTile ? styles.tilePlace : styles.bannerPlace} onClick={isTile ? onClick : undefined}>
      <ImageBox image={`card/${kind}-${shape}.svg`} {...shapes[shape]}>
        <View style={[styles.texts, styles[shape]]}>
          <View style={styles.top}>
            <View style={styles.titleRow}>
              {sign ? <Line text={sign} style={[styles.sign, ink]} /> : null}
              <Line text={String(title ?? '')} style={[styles.title, ink]} />
              <Line text={subtitle} style={[styles.subtitle, ink]} />
            </View>
            {note ? <Line text={note} style={[styles.small, ink]} /> : null}
            {pill ? (
              <Button
                caption={pill}
                size="small"
                color={inks[kind]}
                width={75}
                height={30}
                style={styles.pill}
                onClick={isTile ? undefined : onClick}
              />
            ) : null}
          </View>
          <Line text={foot} style={[styles.small, ink]} />
        </View>
      </ImageBox>
    </ZorbelcView>
  );
}

/**
 * The subtitle has the larger shrink factor, 2 against 1, so in a tight row it gives way more
 * readily than the title. `tile` and `banner` are looked up by `shape` and must keep those names.
 */
const stylesFor = makeStyles((pm) => ({
  tilePlace: { alignSelf: 'center', marginTop: pm(gap.md) },
  bannerPlace: { alignSelf: 'center' },
  texts: { justifyContent: 'space-between' },
  tile: { height: pm(150), padding: pm(gap.xxl), paddingBottom: pm(gap.xl) },
  banner: { height: pm(180), padding: pm(30), paddingTop: pm(35) },
  top: { gap: pm(gap.sm) },
  titleRow: { flexDirection: 'row', alignItems: 'baseline', gap: pm(gap.xs) },
  sign: font.largeBold(pm),
  title: { flexShrink: 1, fontSize: pm(28), lineHeight: pm(36), fontWeight: 'bold' },
  subtitle: { ...font.small(pm), flexShrink: 2 },
  small: font.caption(pm),
  pill: { alignSelf: 'flex-start' },
}));
