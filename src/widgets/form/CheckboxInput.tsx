/*
 * Shows the names of the ticked choices in a form field and opens a sheet on which they can be
 * ticked. The ticked keys belong to the host: a tap on a row sends its key to onToggle, and the
 * row is redrawn from the next value. The component itself remembers only whether the sheet is
 * open. The helper toggleKey computes a new key list from an old one and a tapped key.
 */
import { use, useState } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useCtrans } from '../../net/translations';
import { colors, gap, radius, useAccent } from '../../runtime/looks';
import {
  ViewForItem,
  ZorbelcModal,
  ZorbelcScrollView,
  ZorbelcSvgXml,
  ZorbelcText,
  ZorbelcView,
} from '../../runtime/views';
import { TOUCH_HEIGHT } from '../base/touchHeight';
import { widgetStyles } from '../base/widgetStyles';
import { fillSvgColor } from '../Checkbox';
import type { Choice } from '../ChoiceSelect';
import { FieldLabel } from '../FieldRow';
import { PickerText } from '../PickerText';
import { SafeAreaSpacer } from '../SafeAreaSpacer';
import { namesOfChoices } from './customForm';

/** The look of the sheet's rows, and of the marks before them. */
export interface ChoiceLook {
  /**
   * The SVG source drawn before a ticked row, and falseXml the one before the others. Without them
   * the built-in squares are used.
   */
  trueXml?: string;
  falseXml?: string;
  fillColor?: string;
  /**
   * In design pixels, like the height; both are 13 if left out.
   */
  imageWidth?: number;
  imageHeight?: number;
  choiceContainerStyle?: StyleProp<ViewStyle>;
  choiceTextStyle?: StyleProp<TextStyle>;
}

interface CheckboxInputProps extends ChoiceLook {
  choices: readonly Choice[];
  /** The keys in the order in which they were ticked. */
  value?: string[] | null;
  placeholder?: string;
  valueTextStyle?: StyleProp<TextStyle>;
  /**
   * Gets only the tapped key, not the new list; the host works out whether that adds or removes
   * it.
   */
  onToggle: (key: string) => void;
}

/**
 * A square with rounded corners from 1 to 15 in a 16 by 16 view box, the outer edge of both marks.
 */
const FRAME = 'M2 1h12a1 1 0 0 1 1 1v12a1 1 0 0 1-1 1H2a1 1 0 0 1-1-1V2a1 1 0 0 1 1-1Z';
/**
 * With the evenodd rule an area enclosed by both paths is left unfilled, so the cut becomes a hole
 * in the square whichever way its outline runs.
 */
const squareWithout = (cut: string) =>
  `<svg viewBox="0 0 16 16" xmlns="http://www.w3.org/2000/svg"><path fill-rule="evenodd" d="${FRAME}${cut}"/></svg>`;
/**
 * The cut has the shape of a tick, so the background shows through as the tick on a filled square.
 */
const TICKED = squareWithout('M6.8 11.5 12.5 5.8 11.3 4.6 6.8 9.1 4.7 7 3.5 8.2Z');
/**
 * The cut is an inner square from 2.5 to 13.5, which leaves a rim 1.5 thick.
 */
const UNTICKED = squareWithout('M2.5 2.5v11h11v-11Z');

/**
 * Returns a new array and leaves the old one untouched. Ticking b after ['a'] gives ['a', 'b'],
 * and tapping a then gives ['b'], so the order of ticking is kept. Anything that is not an array,
 * such as null, counts as an empty list.
 */
export const toggleKey = (keys: unknown, key: string): string[] => {
  const known: string[] = Array.isArray(keys) ? keys : [];
  // The filter removes every copy of the key, so a list with duplicates is unticked by one tap.
  return known.includes(key) ? known.filter((other) => other !== key) : [...known, key];
};

/** Any number of choices, ticked on a sheet at the foot of the screen; each tap counts at once. */
export function CheckboxInput(props: CheckboxInputProps) {
  const { choices, value, placeholder, valueTextStyle, onToggle } = props;
  const { trueXml = TICKED, falseXml = UNTICKED, fillColor = colors.accent, imageWidth = 13, imageHeight = 13 } = props;
  const { styles, pm } = useStyles();
  const { t } = useCtrans();
  // The surrounding field's label serves both as the sheet's heading and as the modal's
  // accessibility label.
  const title = use(FieldLabel);
  const accent = useAccent();
  // Closing the sheet, by the button or by the modal itself, only sets this flag. It confirms or
  // undoes nothing, because each tap has already gone to the host.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <ZorbelcView onClick={() => setIsOpen(true)}>
        <PickerText
          text={namesOfChoices(choices, value)}
          placeholder={placeholder}
          numberOfLines={1}
          valueInputStyle={valueTextStyle}
        />
      </ZorbelcView>
      <ZorbelcModal value={isOpen} accessibilityLabel={title} appendKeyboardHeight onValueChange={setIsOpen}>
        <View style={styles.sheet}>
          <View style={styles.head}>
            <ZorbelcText numberOfLines={1} accessibilityRole="header" style={styles.title}>
              {title}
            </ZorbelcText>
            <ZorbelcView style={styles.done} onClick={() => setIsOpen(false)}>
              <ZorbelcText style={[styles.doneText, { color: accent }]}>{t('确定')}</ZorbelcText>
            </ZorbelcView>
          </View>
          <ZorbelcScrollView type="custom" scrollY showScrollbar={false} style={styles.list}>
            {choices.map((choice, index) => {
              // Without a value the optional call gives undefined, which becomes false, so
              // aria-checked is a real boolean.
              const isTicked = Boolean(value?.includes(choice.key));
              return (
                <ViewForItem key={choice.key} bagForItem={choice} bagForIndex={index}>
                  <ZorbelcView
                    style={[styles.choice, props.choiceContainerStyle]}
                    accessibilityRole="checkbox"
                    aria-checked={isTicked}
                    onClick={() => onToggle(choice.key)}
                  >
                    <ZorbelcSvgXml
                      xml={fillSvgColor(isTicked ? trueXml : falseXml, fillColor)}
                      style={{ width: pm(imageWidth), height: pm(imageHeight) }}
                    />
                    <ZorbelcText numberOfLines={1} style={[styles.name, props.choiceTextStyle]}>
                      {choice.name}
                    </ZorbelcText>
                  </ZorbelcView>
                </ViewForItem>
              );
            })}
          </ZorbelcScrollView>
          <SafeAreaSpacer backgroundColor={colors.white} />
        </View>
      </ZorbelcModal>
    </>
  );
}

/**
 * The list has a fixed height, so a long set of choices scrolls inside the sheet: at a row height
 * of 36, about five and a half rows fit into 200.
 */
const useStyles = widgetStyles((pm) => ({
  sheet: {
    width: pm(320),
    padding: pm(gap.md),
    borderTopLeftRadius: pm(radius.small),
    borderTopRightRadius: pm(radius.small),
    backgroundColor: colors.white,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: pm(gap.md),
    marginBottom: pm(gap.xs),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.divider,
  },
  title: { flexShrink: 1, fontSize: pm(13), fontWeight: 'bold', color: colors.text },
  done: { minHeight: pm(TOUCH_HEIGHT), justifyContent: 'center', paddingHorizontal: pm(gap.sm) },
  doneText: { fontSize: pm(13), fontWeight: 'bold' },
  list: { width: pm(300), height: pm(200) },
  choice: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm), minHeight: pm(TOUCH_HEIGHT) },
  name: { flexShrink: 1, fontSize: pm(13), color: colors.text },
}));
