import type { FilterName, MethodName } from '../../backend/features/methodNames.ts';

export type * from '../../backend/features/methodNames.ts';

/** A method with its app's slug, as a widget calls it, which belongs to no page. */
export type AppMethod = `${MethodName}?papp_slug=${string}`;

/** What narrows a list. */
export type Filters = { [Name in FilterName]?: unknown };
