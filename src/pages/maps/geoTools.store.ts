/*
 * Offers one action for each map service call to be tried out, with fixed arguments taken mostly
 * from `placeSettings`. The actions are all made by `tryTool`, which calls the backend and writes
 * the answer to the console. The store's state is empty, so a result is seen only in the log.
 */
import { placeSettings, type Point } from '../../config/placeSettings';
import type { MethodName } from '../../runtime/backendNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import { asText } from './locationService';

const { defaultPoint, secondTestPoint, thirdTestPoint, testAddress, testIp } = placeSettings;

/** The part of a tool's method that names it. */
type Tool = MethodName extends infer Name ? (Name extends `qzapi__ptools_lbs.${infer Own}` ? Own : never) : never;

/**
 * Latitude comes first. The tools called with `asText` get their points as text instead.
 */
const asNumbers = ({ latitude, longitude }: Point) => [latitude, longitude];

export function geoToolsStore(vyk: DarurVykProxy) {
  /** Calls a tool and logs its answer under the action's name and the number of its step. */
  const tryTool =
    (tool: Tool, step: number, kwargs: Record<string, unknown>, action: string = tool) =>
    async () => {
      // There is no catch here: a call that fails rejects the action, and nothing is logged for
      // it.
      const result = await vyk.app.run(`qzapi__ptools_lbs.${tool}`, kwargs);
      // For `distance` with step 3 the line begins "[distance#action3] 打印(action2)的返回值": the
      // number in brackets is the step before.
      console.log(`[${action}#action${step}] 打印(action${step - 1})的返回值`, result);
    };
  // `tryTool` only builds the actions here; no call is made until one of them runs.
  // `region_keyword` calls the same tool as `region`, and its fourth argument keeps the two apart
  // in the log.
  return defineStore(
    {},
    {
      distance: tryTool('distance', 3, { to: [1, 2], from: [1, 2] }),
      distance_matrix: tryTool('distance_matrix', 6, {
        to: asText(defaultPoint),
        from: asText(secondTestPoint),
        mode: 'driving',
      }),
      gcoder: tryTool('gcoder', 9, { location: asNumbers(defaultPoint) }),
      gcoder_verbose: tryTool('gcoder_verbose', 12, { location: asNumbers(defaultPoint) }),
      geocoder: tryTool('geocoder', 15, { address: testAddress }),
      ip: tryTool('ip', 18, { ip: testIp }),
      region: tryTool('region', 21, { id: 110000 }),
      region_keyword: tryTool('region', 24, { keyword: '北京' }, 'region_keyword'),
      translate: tryTool('translate', 27, { locations: [thirdTestPoint, defaultPoint].map(asNumbers) }),
    },
  );
}
