import type { Translations } from '../feature.ts';

/** A line in the history of an order, of points, of growth or of a balance. A withdrawal has an amount, too, but no type. */
const isHistory = (holder: object) =>
  ['order_uuid', 'credit', 'growth'].some((field) => field in holder) || ('money' in holder && 'type' in holder);

const sentenceFields = new Set([
  ...['_cart_notice', '_display_name', '_display_summary', '_item_uuids_display', 'price_member_range_full'],
  ...['summary', 'product_name', 'soonEndTip', 'reward_remark', 'daily_reward_remark'],
  // A car's engine with its power, and its body with its doors and seats.
  ...['engine_model', 'csjg'],
]);

/** Where the backend's own sentences stand in a reply. No page sends one of these back, so none is stored translated. */
const holdsSentence = (holder: object, field: string) =>
  sentenceFields.has(field) ||
  // An order's message is its buyer's.
  (field === 'message' && 'status' in holder) ||
  (field === 'description' && 'message_type' in holder) ||
  // An invoice is named after its order.
  (field === 'name' && 'receipt_files' in holder) ||
  (field === 'remark' && isHistory(holder));

/** Trying the templates takes time that grows with the square of a text, and no sentence of ours is longer. */
const longestSentence = 300;

const BLANK = /\$\{(\w+)\}/g;

interface Template {
  pattern: RegExp;
  translation: string;
}

const known = new WeakMap<Translations, Template[]>();

/** "${t1}" stands for a figure, and a blank with a word for a name, such as "${field}", for any text. */
function patternOf(template: string): RegExp {
  const parts = template.split(BLANK).map((part, index) => {
    if (index % 2 === 0) return part.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&');
    return `(?<${part}>${/^t\d$/.test(part) ? '[\\d¥ .:~-]+' : '.+'})`;
  });
  return new RegExp(`^${parts.join('')}$`);
}

/** The template with the most words of its own is tried first. */
function templatesOf(table: Translations): Template[] {
  return Object.entries(table)
    .filter(([source, translation]) => source.includes('${') && !translation.includes('${whole}'))
    .sort(([one], [other]) => other.replace(BLANK, '').length - one.replace(BLANK, '').length)
    .map(([source, translation]) => ({ pattern: patternOf(source), translation }));
}

/** A sentence may hold another one. What that holds is a name, which may be a member's own, and is not searched. */
function translateSentence(text: string, table: Translations, isInner = false): string {
  if (text.length > longestSentence) return text;
  if (!known.has(table)) known.set(table, templatesOf(table));
  for (const { pattern, translation } of known.get(table)!) {
    const values = pattern.exec(text)?.groups;
    if (!values) continue;
    // "8.8折" is what is left of ten; other languages name the percentage that is taken off.
    values.off = String(Math.round(100 - 10 * Number(values.t1)));
    return translation.replace(BLANK, (_blank, name: string) => {
      if (Object.hasOwn(table, values[name])) return table[values[name]];
      return isInner ? values[name] : translateSentence(values[name], table, true);
    });
  }
  return text;
}

/**
 * The app looks a text up as it stands, so it can't translate one with values in it, such as "最少需要使用100积分".
 * These are translated here, by the templates of the caller's language. Fixed texts are left to the app.
 */
export function translateSentences(value: unknown, table: Translations): unknown {
  if (Array.isArray(value)) return value.map((item) => translateSentences(item, table));
  if (typeof value !== 'object' || value === null || Object.getPrototypeOf(value) !== Object.prototype) return value;
  const entries = Object.entries(value).map(([field, held]) => {
    const isSentence = typeof held === 'string' && holdsSentence(value, field) && !Object.hasOwn(table, held);
    return [field, isSentence ? translateSentence(held, table) : translateSentences(held, table)];
  });
  return Object.fromEntries(entries);
}
