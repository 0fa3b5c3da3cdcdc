import type { RemoteSource } from '../../widgets/base/useRemoteEntries';
import type { TableName } from '../../runtime/backendNames';

/** What a picker offers of a table: its 200 newest records, by name. */
export const remoteSourceOf = (table: TableName): RemoteSource => ({
  ccodeAction: `${table}_admin.list?papp_slug=usedcar`,
  maxLimit: 200,
  objLabelKey: 'name',
  objValueKey: 'uuid',
});
