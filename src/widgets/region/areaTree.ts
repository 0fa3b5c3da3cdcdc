import { Api } from '../../net/api';
import { loadOnce } from '../base/loadOnce';

export interface Area {
  /** Two digits for a province, four for a city, six for a district. */
  code: string;
  name: string;
  children?: Area[];
}

let loaded: Area[] | undefined;

/** The tree if it is there already. */
export const getAreaTree = (): Area[] | undefined => loaded;

/** All provinces with their cities and districts. */
export const loadAreaTree = loadOnce(async (): Promise<Area[]> => {
  const { data } = await Api.fetch('post/ptools/get_area_data', { type: 'area_tree_legacy' });
  if (!Array.isArray(data.object)) throw new Error(data.message || '没有地区数据');
  loaded = data.object as Area[];
  return loaded;
});
