/*
 * Tells whether a flash sale slot is yet to start, running or over, from the wall clock alone. An
 * event takes its slot's timing; one that is inactive or has no slot counts as ended.
 */
import { wallClock } from '../../clock.ts';
import type { Records } from '../../records/index.ts';
import { slotTable, type FlashEvent, type Slot } from './tables.ts';

export const stateCaptions = { going: '抢购中', tostart: '即将开抢', end: '已结束' };

interface Timing {
  state: keyof typeof stateCaptions;
  /** Whole seconds until it ends; 0 unless it runs. */
  count_down: number;
}

export function timingOfSlot({ data: { start_hour, end_hour } }: Slot): Timing {
  const [hours, minutes, seconds] = wallClock().slice(11, 19).split(':').map(Number);
  if (hours < start_hour) return { state: 'tostart', count_down: 0 };
  if (hours >= end_hour) return { state: 'end', count_down: 0 };
  // At 10:30:15 a slot from 10 to 12 leaves 2 × 3600 − 30 × 60 − 15 = 5385 seconds.
  return { state: 'going', count_down: (end_hour - hours) * 3600 - minutes * 60 - seconds };
}

export function timingOfEvent(records: Records, event: FlashEvent): Timing {
  const slot = event.data.is_active ? records.related(event, 'time_uuid', slotTable) : null;
  return slot ? timingOfSlot(slot) : { state: 'end', count_down: 0 };
}
