import { makeStyles, type AnyStyles } from '../../runtime/looks';
import { useResizeContext, type Pm } from '../../runtime/scale';

/** Makes a widget's hook for its own styles and the scale. What the host passes as a style goes after them and wins. */
export function widgetStyles<Styles extends AnyStyles>(createStyles: (pm: Pm) => Styles) {
  const stylesFor = makeStyles(createStyles);
  return function useStyles(): { styles: Styles; pm: Pm } {
    const { pm } = useResizeContext();
    return { styles: stylesFor(pm), pm };
  };
}
