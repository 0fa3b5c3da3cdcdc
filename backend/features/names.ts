import type { features } from './index.ts';
import type { departmentTable, memberTable, roleTable, siteuserTable } from '../records/index.ts';

type AnyFeature = (typeof features)[keyof typeof features];
type OwnNames<Feature> = Feature extends { methods: infer Methods } ? keyof Methods & string : never;
type TablesOf<Feature> = Feature extends { tables: infer Tables } ? Tables[keyof Tables] : never;

type Operation = 'list' | 'get' | 'create' | 'update' | 'delete';
type Named = { name: string; servedAs?: readonly string[] };
type GenericNames<Given> = Given extends Named
  ? `${`${Given['name']}_${'admin' | 'web'}` | NonNullable<Given['servedAs']>[number]}.${Operation}`
  : never;

type BuiltIn = typeof siteuserTable | typeof memberTable | typeof roleTable | typeof departmentTable;

type AnyTable = Extract<TablesOf<AnyFeature> | BuiltIn, Named>;

/**
 * For the app's type check alone: nothing of the backend is part of the app. A feature whose names are missing here is
 * annotated with `: Feature` or `: Methods`, where `satisfies` would keep them.
 */
export type TableName = AnyTable['name'];
export type MethodName = OwnNames<AnyFeature> | GenericNames<AnyTable>;

/** The fields of a table's records, by its name. */
export type FieldOf<Name extends TableName> = keyof NonNullable<Extract<AnyTable, { name: Name }>['$data']> & string;

type EachField<Name extends TableName> = Name extends unknown ? FieldOf<Name> : never;
export type FieldName = EachField<TableName>;

type Column = 'id' | 'uuid' | 'created' | 'last_modified' | `data__${FieldName | 'created'}`;
type Comparison = 'gte' | 'lte' | 'range' | 'in' | 'icontains' | 'inone' | 'isnull';

/** What a list can be narrowed by, and sorted by. Not every table has each of the fields. */
export type FilterName = FieldName | Column | `${Column}__${Comparison}`;
export type SortField = Column | `${Column}__${'float' | 'int'}`;
export type SortKey = SortField | `-${SortField}`;
