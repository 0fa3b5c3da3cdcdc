import type { DarurVykProxy } from '../../runtime/proxy';
import { listRecords, type DataRecord } from '../common/records';

type Named = DataRecord<{ name?: string }>;

export interface Category extends Named {
  nodes?: Named[] | null;
}

/** The first level of the mall's categories, or of one store's own. A refusal rejects. */
export const loadCategories = (vyk: DarurVykProxy, store_uuid?: string): Promise<Category[]> =>
  store_uuid
    ? listRecords(vyk, 'qorprod_store_product_category_admin.get_category_tree', { store_uuid })
    : listRecords(vyk, 'qorprod_category_admin.get_category_tree', {});

export const toShortcut = ({ uuid, data }: Category) => ({ id: uuid, name: data.name ?? '' });
