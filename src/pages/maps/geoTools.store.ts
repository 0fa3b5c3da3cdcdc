import { placeSettings, type Point } from '../../config/placeSettings';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import { asText } from './locationService';

const { defaultPoint, secondTestPoint, thirdTestPoint, testAddress, testIp } = placeSettings;

const asNumbers = ({ latitude, longitude }: Point) => [latitude, longitude];

export function geoToolsStore(vyk: DarurVykProxy) {
  /** Calls a tool and logs its answer under the action's name and the number of its step. */
  const tryTool =
    (action: string, step: number, kwargs: Record<string, unknown>, method = action) =>
    async () => {
      const result = await vyk.app.run(`qzapi__ptools_lbs.${method}`, kwargs);
      console.log(`[${action}#action${step}] 打印(action${step - 1})的返回值`, result);
    };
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
      region_keyword: tryTool('region_keyword', 24, { keyword: '北京' }, 'region'),
      translate: tryTool('translate', 27, { locations: [thirdTestPoint, defaultPoint].map(asNumbers) }),
    },
  );
}
