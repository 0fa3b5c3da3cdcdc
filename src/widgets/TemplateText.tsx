/*
 * Renders a text template after replacing its placeholders with values looked up by path in t1 to
 * t4.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { ZorbelcText } from '../runtime/views';

interface Values {
  t1?: unknown;
  t2?: unknown;
  t3?: unknown;
  t4?: unknown;
}

interface TemplateTextProps extends Values {
  template?: string | null;
  textStyle?: StyleProp<TextStyle>;
}

function valueAt(values: unknown, path: string): string {
  let value = values;
  // Splitting at dots and brackets leaves empty pieces, which the filter drops: "t2[0].name"
  // becomes t2, 0, name.
  for (const key of path.split(/[.[\]]+/).filter(Boolean)) {
    // Own properties only, so a path such as "t1.constructor" gives an empty text instead of
    // something inherited.
    if (typeof value !== 'object' || value === null || !Object.hasOwn(value, key)) return '';
    value = (value as Record<string, unknown>)[key];
  }
  // Null and undefined become an empty text, but 0 and false are written out.
  return String(value ?? '');
}

/** Fills "${t1}", "${t1.name}" or "${t2[0]}" with the value of that path; one that leads nowhere with nothing. */
export const fillTemplate = (template: string | null | undefined, values: Values): string =>
  (template ?? '').replace(/\$\{(.+?)\}/g, (_placeholder, path: string) => valueAt(values, path));

export function TemplateText({ template, textStyle, t1, t2, t3, t4 }: TemplateTextProps) {
  return <ZorbelcText style={textStyle}>{fillTemplate(template, { t1, t2, t3, t4 })}</ZorbelcText>;
}
