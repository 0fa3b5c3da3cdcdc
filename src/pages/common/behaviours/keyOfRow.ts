/** What a row is known by in a later answer. One without a key is known by nothing but itself. */
export const keyOfRow = (row: { id?: unknown; uuid?: unknown }): unknown => row.id ?? row.uuid ?? row;
