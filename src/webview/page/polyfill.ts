/**
 * Adds built-in methods at load, leaving those that exist untouched, so it must run before code
 * that relies on them. The added ones are not enumerable, so a for...in loop over an element
 * doesn't meet replaceChildren.
 */
type Fields = Record<string, unknown>;

/** What the pages' script calls and the web views of Android 7 may lack. */
function define(owner: object, name: string, value: Function) {
  if (!(owner as Fields)[name]) Object.defineProperty(owner, name, { value, configurable: true, writable: true });
}

define(Object, 'entries', (record: Fields) => Object.keys(record).map((key) => [key, record[key]]));
define(Object, 'values', (record: Fields) => Object.keys(record).map((key) => record[key]));
define(Object, 'hasOwn', (record: Fields, key: string) => Object.prototype.hasOwnProperty.call(record, key));
define(Object, 'fromEntries', (entries: [string, unknown][]) => {
  const record: Fields = {};
  for (const [key, value] of entries) record[key] = value;
  return record;
});
define(Element.prototype, 'replaceChildren', function (this: Element, ...children: Node[]) {
  // Empties the element before appending, so a child that was already inside is detached and then
  // put back in its new order.
  while (this.lastChild) this.removeChild(this.lastChild);
  for (const child of children) this.appendChild(child);
});
