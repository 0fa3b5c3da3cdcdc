/** What a row is known by: the item's own field, or else its place in the list. */
export function keyOfItem(item: unknown, index: number, itemsKey: string): string {
  const key = (item as Record<string, unknown> | null)?.[itemsKey];
  return String(key ?? index);
}
