import type { TableName } from '../../../runtime/methodNames';
/** What the form of a new record names its table by, under `_resource_uri`. */
export const resourceUriOf = (table: TableName): string => `db.dataset.data?table_name=${table}`;
