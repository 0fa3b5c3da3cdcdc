import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { qiniu } from '../../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Image, ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { Card } from '../views';

export interface DealCardProps {
  /** The card's own title, above the car. */
  heading?: string;
  /** A stored file's key. */
  picture?: string | null;
  title?: string;
  titleLines?: number;
  /** Stands at the right of the title. */
  after?: ReactNode;
  model?: string;
  modelLines?: number;
  /** A tap on the picture and the texts. */
  onClick?: () => void;
  /** Further lines beside the picture. */
  children?: ReactNode;
  /** Stands across the card, under a rule: as a rule a `ButtonRow`. */
  footer?: ReactNode;
}

/** A card of a tabbed list: a car that is being sold, viewed or bought. */
export function DealCard({
  heading,
  picture,
  title,
  titleLines = 1,
  after,
  model,
  modelLines = 3,
  onClick,
  children,
  footer,
}: DealCardProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <Card title={heading}>
      <ZorbelcView viewStyle={styles.upper} onClick={onClick}>
        <View style={styles.picture}>
          {picture ? <Image source={qiniu(picture, 'e,160,120')} style={StyleSheet.absoluteFill} /> : null}
        </View>
        <View style={styles.texts}>
          <View style={styles.heading}>
            <ZorbelcText numberOfLines={titleLines} style={styles.title}>
              {t(title ?? '')}
            </ZorbelcText>
            {after}
          </View>
          <ZorbelcText numberOfLines={modelLines} style={styles.model}>
            {t(model ?? '')}
          </ZorbelcText>
          {children}
        </View>
      </ZorbelcView>
      {footer ? <View style={styles.footer}>{footer}</View> : null}
    </Card>
  );
}

const stylesFor = makeStyles((pm) => ({
  upper: { flexDirection: 'row', gap: pm(gap.md) },
  picture: {
    width: pm(80),
    height: pm(60),
    borderRadius: pm(radius.small),
    backgroundColor: colors.placeholder,
    overflow: 'hidden',
  },
  texts: { flex: 1, gap: pm(2) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.xs) },
  title: { ...font.bodyBold(pm), flex: 1 },
  model: font.caption(pm, colors.textSecondary),
  footer: {
    marginTop: pm(gap.md),
    paddingTop: pm(gap.md),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.divider,
  },
}));
