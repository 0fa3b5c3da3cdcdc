/** Makes a value safe as the text or a quoted attribute of HTML and SVG. */
export const escapeMarkup = (text: unknown) =>
  String(text ?? '').replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
