import { use } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, gap, makeStyles, useAccent, type Icon } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { LinearGradientView, ZorbelcText, ZorbelcView } from '../../../runtime/views';
import { TOUCH_HEIGHT } from '../../../widgets/base/touchHeight';
import { IsInButtonRow } from './ButtonRow';

const kinds = {
  filled: (color: string) => ({ face: { backgroundColor: color }, text: colors.white }),
  outlined: (color: string) => ({ face: { borderWidth: 1, borderColor: color }, text: color }),
  plain: () => ({
    face: { borderWidth: 1, borderColor: colors.border, backgroundColor: colors.white },
    text: colors.textStrong,
  }),
  quiet: () => ({ face: { backgroundColor: colors.placeholder }, text: colors.textSecondary }),
  text: (color: string) => ({ face: { paddingHorizontal: 0 }, text: color }),
};

const sizes = {
  large: { height: 40, fontSize: 14, minWidth: 0 },
  small: { height: 28, fontSize: 12, minWidth: 64 },
};

export interface ButtonProps {
  caption: string;
  /** Without it the button is a part of the touchable card around. */
  onClick?: () => void;
  /** "outlined" is in the button's colour, "plain" is white with a grey outline, "quiet" is grey. */
  kind?: keyof typeof kinds;
  /** A large one takes the width there is, a small one that of its caption. */
  size?: keyof typeof sizes;
  /** The page's accent unless given; two colours fill it from the top left to the bottom right. */
  color?: string | readonly [from: string, to: string];
  textColor?: string;
  icon?: Icon;
  isDisabled?: boolean;
  /** Turns a spinner and takes no tap. */
  isBusy?: boolean;
  /** This and the following are in design pixels. */
  width?: number;
  height?: number;
  /** A pill unless given. */
  radius?: number;
  fontSize?: number;
  /** For the room around it. */
  style?: StyleProp<ViewStyle>;
}

/** A button. However low it is drawn, it is touched over a thumb's height, and the card around doesn't get the tap. */
export function Button(props: ButtonProps) {
  const accent = useAccent();
  const { caption, onClick, kind = 'filled', size = 'large', color = accent, icon: Picture, width, style } = props;
  const { height = sizes[size].height, radius = height / 2, fontSize = sizes[size].fontSize } = props;
  const { isDisabled = false, isBusy = false } = props;
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const isInRow = use(IsInButtonRow);

  const look = kinds[kind](typeof color === 'string' ? color : color[0]);
  const textColor = props.textColor ?? look.text;
  const isWide = size === 'large' && width === undefined;
  const isLocked = isDisabled || isBusy;
  const overhang = pm(Math.max(0, TOUCH_HEIGHT - height) / 2);
  return (
    <View style={[styles.place, isWide ? isInRow && styles.sharing : styles.narrow, style]}>
      <ZorbelcView
        viewStyle={[{ paddingVertical: overhang, marginVertical: -overhang }, isDisabled && styles.disabled]}
        hoverStyle={!isLocked && styles.pressed}
        catchClick={onClick && (() => !isLocked && onClick())}
        accessibilityLabel={onClick && t(caption)}
        aria-disabled={isLocked}
        aria-busy={isBusy}
      >
        <View
          style={[
            styles.face,
            look.face,
            { height: pm(height), borderRadius: pm(radius) },
            width === undefined
              ? { minWidth: pm(kind === 'text' ? TOUCH_HEIGHT : sizes[size].minWidth) }
              : { width: pm(width), paddingHorizontal: pm(gap.xs) },
          ]}
        >
          {typeof color !== 'string' && kind === 'filled' && (
            <LinearGradientView
              colors={color}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 1 }}
              style={StyleSheet.absoluteFill}
            />
          )}
          {isBusy && <ActivityIndicator color={textColor} />}
          {Picture && !isBusy && (
            <View>
              <Picture size={pm(fontSize + 2)} color={textColor} />
            </View>
          )}
          <ZorbelcText
            numberOfLines={1}
            style={[
              styles.caption,
              { fontSize: pm(fontSize), color: textColor },
              kind === 'filled' && size === 'large' && styles.bold,
            ]}
          >
            {t(caption)}
          </ZorbelcText>
        </View>
      </ZorbelcView>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  place: { maxWidth: '100%' },
  sharing: { flex: 1 },
  narrow: { alignSelf: 'center' },
  pressed: { opacity: 0.8 },
  disabled: { opacity: 0.45 },
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(gap.xs),
    paddingHorizontal: pm(gap.md),
    overflow: 'hidden',
  },
  caption: { flexShrink: 1 },
  bold: { fontWeight: 'bold' },
}));
