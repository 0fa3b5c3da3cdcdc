/*
 * Opens the shop pages, seeding the search page's stored history with two entries.
 */
import type { Visits } from '../visit.ts';

export default {
  'app_usedcar-qorprod_storedetail': {
    // Looked up by its exact name, so renaming this store in the sample data makes the visit
    // throw.
    params: ({ first }) => ({ uuid: first('qorstore_store', { name: '格桑汽配' }).uuid }),
  },
  'app_usedcar-qorprod_searchresult': { params: { query: '机油' } },
  'app_usedcar-qorprod_search': {
    storage: {
      'search:history:qorprod_search': [
        { id: 1, name: '机油' },
        { id: 2, name: '行车记录仪' },
      ],
    },
  },
} satisfies Visits;
