import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import type { Pm } from '../scale';

export type AnyStyles = Record<string, ViewStyle | TextStyle | ImageStyle>;

/** A style sheet over `pm` that is made once for each window size, however many components ask for it. */
export function makeStyles<Styles extends AnyStyles>(createStyles: (pm: Pm) => Styles): (pm: Pm) => Styles {
  const sheets = new WeakMap<Pm, Styles>();
  return (pm) => {
    const known = sheets.get(pm);
    if (known) return known;
    const sheet = StyleSheet.create(createStyles(pm)) as Styles;
    sheets.set(pm, sheet);
    return sheet;
  };
}
