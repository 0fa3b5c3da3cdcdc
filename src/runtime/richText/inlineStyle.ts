import type { TextStyle } from 'react-native';

const COLOR = /^(#[0-9a-f]{3,8}|rgba?\([\d\s.,%]+\)|[a-z]+)$/i;

const readers: Record<string, (value: string) => TextStyle | null> = {
  color: (value) => (COLOR.test(value) ? { color: value } : null),
  'background-color': (value) => (COLOR.test(value) ? { backgroundColor: value } : null),
  'font-size': (value) => (/^\d+(\.\d+)?px$/.test(value) ? { fontSize: parseFloat(value) } : null),
  'font-weight': (value) => (/^(bold|[5-9]00)$/.test(value) ? { fontWeight: 'bold' } : null),
  'font-style': (value) => (value === 'italic' ? { fontStyle: 'italic' } : null),
  'text-align': (value) =>
    /^(left|center|right|justify)$/.test(value) ? { textAlign: value as TextStyle['textAlign'] } : null,
  'text-decoration': (value) =>
    /^(underline|line-through)$/.test(value) ? { textDecorationLine: value as 'underline' } : null,
};

/** What of an element's own style a text can take over. */
export function inlineStyleOf(style?: string): TextStyle | undefined {
  if (!style) return undefined;
  const parts = style.split(';').flatMap((declaration) => {
    const [name, value = ''] = declaration.split(':').map((part) => part.trim().toLowerCase());
    const read = Object.hasOwn(readers, name) ? readers[name] : undefined;
    return read?.(value) ?? [];
  });
  return Object.assign({}, ...parts);
}
