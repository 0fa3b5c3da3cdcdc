import type { MethodName, TableName } from '../../backend/features/methodNames.ts';

export type { MethodName, TableName };

/** A method with its app's slug, as a widget calls it, which belongs to no page. */
export type AppMethod = `${MethodName}?papp_slug=${string}`;
