import type { TableName } from '../../../runtime/backendNames';
/** What the form of a new record names its table by, under `_resource_uri`. */
export const resourceUriOf = (table: TableName): string => `db.dataset.data?table_name=${table}`;
