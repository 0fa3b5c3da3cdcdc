import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Backend } from './backend.ts';
import type { Methods } from './methods/method.ts';
import type { Rules, Table } from './records/index.ts';
import type { Seeder } from './sample/seeder.ts';

/** Answers an address of its own, and says whether it was one. */
export type Route = (
  backend: Backend,
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
) => boolean | Promise<boolean>;

/** All that a feature adds to the backend. */
export interface Feature {
  /** Whole modules, as `import * as tables from './tables.ts'` gives them, so that none is forgotten. */
  tables?: Record<string, Table>;
  rules?: Record<string, Rules>;
  /** What is no more than a table needs none: the engine answers it. */
  methods?: Methods;
  sample?: (seeder: Seeder) => void;
  /** From the Chinese text to the English one. */
  english?: Record<string, string>;
  routes?: Route[];
}
