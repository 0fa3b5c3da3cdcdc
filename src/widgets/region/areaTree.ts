import { Api } from '../../net/api';

export interface Area {
  /** Two digits for a province, four for a city, six for a district. */
  code: string;
  name: string;
  children?: Area[];
}

let loading: Promise<Area[]> | undefined;
let loaded: Area[] | undefined;

async function requestAreaTree(): Promise<Area[]> {
  const { data } = await Api.fetch('post/ptools/get_area_data', { type: 'area_tree_legacy' });
  if (!Array.isArray(data.object)) throw new Error(data.message || '没有地区数据');
  loaded = data.object as Area[];
  return loaded;
}

/** All provinces with their cities and districts, asked for once; after a failure they are asked for again. */
export function loadAreaTree(): Promise<Area[]> {
  loading ??= requestAreaTree().catch((error) => {
    loading = undefined;
    throw error;
  });
  return loading;
}

/** The tree if it is there already. */
export const getAreaTree = (): Area[] | undefined => loaded;
