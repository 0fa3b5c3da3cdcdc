import type { PageName } from '../../../runtime/pageNames';
import type { BoundEvent } from '../../../runtime/store';

/** A tap on a link: the page to open, and the uuid of the car that it is about. */
export type CarLink = BoundEvent<{ eventData: PageName; eventData2?: string }>;
