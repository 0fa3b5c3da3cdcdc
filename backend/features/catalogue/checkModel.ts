import { Refused, type Records } from '../../records/index.ts';
import { modelTable, seriesTable } from './tables.ts';

interface Choice {
  brand_uuid: string | null;
  series_uuid: string | null;
  models_uuid: string | null;
}

/** A car's series is one of its brand, and its model one of its series. Staff may leave them open. */
export function checkModel(records: Records, { brand_uuid, series_uuid, models_uuid }: Choice): void {
  if (series_uuid && records.get(seriesTable, series_uuid)?.data.brand_uuid !== brand_uuid)
    throw new Refused('车系与品牌不符，请重新选择');
  if (models_uuid && records.get(modelTable, models_uuid)?.data.series_uuid !== series_uuid)
    throw new Refused('车型与车系不符，请重新选择');
}
