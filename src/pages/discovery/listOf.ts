import type { DarurVykProxy } from '../../runtime/proxy';

/** The list that opened a picker, by its route: there the choice takes effect. */
export const listOf = (vyk: DarurVykProxy): string => vyk.query.page_name || 'page2';
