import type { DarurVykProxy } from '../../runtime/proxy';
import { granted } from '../../runtime/refusal';
import type { DataRecord } from '../common/records/records';

/** Which ads a page shows and how large; handed to each of its ad blocks. */
export interface AdContext {
  slug: string;
  style: { width: string; height: string };
}

type AdGroup = DataRecord<{ width?: number; height?: number }>;

/** The page's ad group; the operator is told when there is none. */
export async function loadAdContext(vyk: DarurVykProxy, slug: string): Promise<AdContext | null> {
  const { object: group } = granted(await vyk.app.run<{ object?: AdGroup }>('qorads_group_web.list', { slug }));
  if (!group) {
    vyk.alert('提示', '未设置广告图,请于广告管理设置');
    return null;
  }
  return { slug, style: { width: `${group.data?.width}px`, height: `${group.data?.height}px` } };
}
