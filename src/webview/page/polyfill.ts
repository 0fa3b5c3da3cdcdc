/** What the pages' script calls and the web views of Android 7 may lack. */
function define(owner: any, name: string, value: Function) {
  if (!owner[name]) Object.defineProperty(owner, name, { value, configurable: true, writable: true });
}

define(Object, 'entries', (record: any) => Object.keys(record).map((key) => [key, record[key]]));
define(Object, 'values', (record: any) => Object.keys(record).map((key) => record[key]));
define(Object, 'hasOwn', (record: any, key: string) => Object.prototype.hasOwnProperty.call(record, key));
define(Object, 'fromEntries', (entries: any[]) => {
  const record: any = {};
  for (const [key, value] of entries) record[key] = value;
  return record;
});
define(Element.prototype, 'replaceChildren', function (this: Element, ...children: Node[]) {
  while (this.lastChild) this.removeChild(this.lastChild);
  for (const child of children) this.appendChild(child);
});
