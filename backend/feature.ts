import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Endpoints } from './api/endpoint.ts';
import type { Backend } from './backend.ts';
import type { Listener } from './hook.ts';
import type { Drawings } from './media/picture.ts';
import type { Methods } from './methods/index.ts';
import type { ChargeKind } from './payments/charges.ts';
import type { Rules, Table } from './records/index.ts';
import type { Seeder } from './sample/seeder.ts';

/** Answers an address of its own, and says whether it was one. */
export type Route = (
  backend: Backend,
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
) => boolean | Promise<boolean>;

/** From the Chinese text to another language's. The app has one table, so a text stands in one feature only. */
export type Translations = Record<string, string>;

/** All that a feature adds to the backend. */
export interface Feature {
  /** Whole modules, as `import * as tables from './tables.ts'` gives them, so that none is forgotten. */
  tables?: Record<string, Table>;
  rules?: Record<string, Rules>;
  /** What is no more than a table needs none: the engine answers it. */
  methods?: Methods;
  /**
   * The methods whose writes must not happen twice when a phone has no answer and sends the same call again. The creation
   * of any record is one of them.
   */
  doneOnce?: string[];
  /** Calls that pages make by a path, such as "post/ptools_lbs/translate". */
  endpoints?: Endpoints;
  routes?: Route[];
  /** What it does when another feature calls a hook. */
  listeners?: Listener[];
  chargeKinds?: ChargeKind[];
  /** The modules whose pages it serves, such as "qorcard": pages show their entries by these flags. */
  modules?: string[];
  /** The company's switches, which pages ask for by their keys. */
  configs?: Record<string, boolean | number | string>;
  pictures?: Drawings;
  english?: Translations;
  tibetan?: Translations;
  /** The company's settings that earlier features' sample data needs. It runs before any `sample`. */
  setUp?: (seeder: Seeder) => void;
  sample?: (seeder: Seeder) => void;
}
