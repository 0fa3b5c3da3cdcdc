import { createContext, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, font, gap, makeStyles, radius as radii, type Icon } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { ZorbelcText, ZorbelcView } from '../../../runtime/views';

/** The padding of the card around, in design pixels, for rows that reach its edges. */
export const CardPadding = createContext(0);

export interface CardProps {
  title?: string;
  icon?: Icon;
  iconColor?: string;
  /** Stands at the right of the title: a state, a small `Button`. */
  after?: ReactNode;
  onClick?: () => void;
  /** Names a touchable card whose texts don't tell where it leads. */
  label?: string;
  background?: string;
  /** The room above it. This and the following are in design pixels. */
  top?: number;
  /** The room at its sides; with 0 it is a band across the page. */
  margin?: number;
  padding?: number;
  radius?: number;
  titleSize?: number;
  /** The room under the title. */
  titleGap?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A white block of a page. It brings the room above it, so cards are simply put one after another. */
export function Card(props: CardProps) {
  const { title, titleSize = 14, titleGap = 6, icon: Picture, iconColor = colors.textStrong, after } = props;
  const { onClick, label, background = colors.white } = props;
  const { top = gap.md, margin = gap.md, padding = gap.lg, radius = margin > 0 ? radii.card : 0 } = props;
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const measures = {
    marginTop: pm(top),
    marginHorizontal: pm(margin),
    paddingVertical: pm(padding),
    paddingHorizontal: pm(padding),
    borderRadius: pm(radius),
    backgroundColor: background,
  };
  return (
    <ZorbelcView
      viewStyle={[styles.card, measures, props.style]}
      onClick={onClick}
      accessibilityLabel={label && t(label)}
    >
      {title ? (
        <View style={[styles.heading, { marginBottom: pm(titleGap) }]}>
          {Picture && <Picture size={pm(titleSize + 3)} color={iconColor} strokeWidth={1.8} />}
          <ZorbelcText
            accessibilityRole="header"
            numberOfLines={1}
            style={[styles.title, { fontSize: pm(titleSize), lineHeight: pm(titleSize + 7) }]}
          >
            {t(title)}
          </ZorbelcText>
          {after}
        </View>
      ) : null}
      <CardPadding value={padding}>{props.children}</CardPadding>
    </ZorbelcView>
  );
}

const stylesFor = makeStyles((pm) => ({
  card: { overflow: 'hidden' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) },
  title: { ...font.largeBold(pm), flex: 1 },
}));
