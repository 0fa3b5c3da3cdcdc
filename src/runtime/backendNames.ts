import type { FilterName, MethodName } from '../../backend/features/names.ts';

export type * from '../../backend/features/names.ts';

/** A method with its app's slug, as a widget calls it, which belongs to no page. */
export type AppMethod = `${MethodName}?papp_slug=${string}`;

/** What narrows a list. */
export type Filters = { [Name in FilterName]?: unknown };
