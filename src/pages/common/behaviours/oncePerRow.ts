import type { BoundEvent } from '../../../runtime/store';
import { keyOfRow } from './keyOfRow';

type RowOrKey = object | string | number;

/**
 * An action that runs once at a time for each row, while other rows go their own way. The row is the event's data: a
 * record, known again by its `id` or `uuid`, or that key itself.
 */
export function oncePerRow<Context, Event extends BoundEvent<{ eventData: RowOrKey }>>(
  action: (context: Context, event: Event) => Promise<unknown>,
) {
  const busy = new Set<unknown>();
  return async (context: Context, event: Event): Promise<void> => {
    const row = event.context.eventData;
    const key = typeof row === 'object' ? keyOfRow(row) : row;
    if (busy.has(key)) return;
    busy.add(key);
    try {
      await action(context, event);
    } finally {
      busy.delete(key);
    }
  };
}
