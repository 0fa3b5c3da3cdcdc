/*
 * Stores a message for one site user.
 */
import type { PageLink } from '../../pageLink.ts';
import type { DataOf, Records } from '../../records/index.ts';
import { messageTable } from './tables.ts';

type Message = Partial<Omit<DataOf<typeof messageTable>, 'siteuser_id' | 'is_read' | 'vykhref'>> & {
  name: string;
  vykhref?: PageLink;
};

/**
 * `siteuser_id` comes after the spread, so nothing in `message` can replace the recipient.
 */
export const sendMessage = (records: Records, siteuserId: number, message: Message) =>
  records.create(messageTable, { ...message, siteuser_id: siteuserId });
