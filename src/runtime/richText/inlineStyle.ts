/*
 * Turns the tag name, attributes and inline CSS of a parsed HTML element into a React Native text
 * style. The tag's own look is merged first, then the align and color attributes, then the style
 * attribute, so a later source overrides an earlier one on the same property. A value in no
 * accepted form adds nothing, which leaves the earlier source in force.
 */
import type { TextStyle } from 'react-native';
import { own } from '../../config/own';
import type { Element } from './nodes';

const COLOR = /^(#[0-9a-f]{3,8}|rgba?\([\d\s.,%]+\)|[a-z]+)$/i;
const ALIGNMENT = /^(left|center|right|justify)$/;

const elementStyles: Record<string, TextStyle | undefined> = {
  b: { fontWeight: 'bold' },
  strong: { fontWeight: 'bold' },
  i: { fontStyle: 'italic' },
  em: { fontStyle: 'italic' },
  u: { textDecorationLine: 'underline' },
  s: { textDecorationLine: 'line-through' },
  del: { textDecorationLine: 'line-through' },
  center: { textAlign: 'center' },
};

const align = (value: string): TextStyle | null =>
  ALIGNMENT.test(value) ? { textAlign: value as TextStyle['textAlign'] } : null;
const color = (value: string): TextStyle | null => (COLOR.test(value) ? { color: value } : null);

const readers: Record<string, (value: string) => TextStyle | null> = {
  color,
  'background-color': (value) => (COLOR.test(value) ? { backgroundColor: value } : null),
  'font-size': (value) => {
    // Only pixel sizes count: "20px" gives fontSize 20 and lineHeight 32, while "1.5em" and "0px"
    // both end as 0 and set nothing.
    const size = /^\d+(\.\d+)?px$/.test(value) ? parseFloat(value) : 0;
    return size ? { fontSize: size, lineHeight: size * 1.6 } : null;
  },
  'font-weight': (value) => (/^(bold|[5-9]00)$/.test(value) ? { fontWeight: 'bold' } : null),
  'font-style': (value) => (value === 'italic' ? { fontStyle: 'italic' } : null),
  'text-align': align,
  'text-decoration': (value) =>
    /^(underline|line-through)$/.test(value) ? { textDecorationLine: value as 'underline' } : null,
};

function styleOfText(style: string): TextStyle {
  const parts = style.split(';').flatMap((declaration) => {
    // Lower-casing comes first because the alignment and weight patterns are case-sensitive.
    const [name, value = ''] = declaration.split(':').map((part) => part.trim().toLowerCase());
    const read = own(readers, name);
    // An empty array vanishes in flatMap, so unknown properties and refused values leave no part
    // behind.
    return read?.(value) ?? [];
  });
  // Later declarations win: "color:red;color:blue" ends blue.
  return Object.assign({}, ...parts);
}

/** What an element, its attributes and its own style say about its text. */
export const styleOfElement = ({ name, attribs }: Element): TextStyle => ({
  ...own(elementStyles, name),
  ...(attribs.align ? align(attribs.align.toLowerCase()) : undefined),
  ...(name === 'font' && attribs.color ? color(attribs.color) : undefined),
  ...(attribs.style ? styleOfText(attribs.style) : undefined),
});
