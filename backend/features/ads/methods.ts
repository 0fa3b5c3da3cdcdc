import type { Methods } from '../../methods/method.ts';

/** The group that a page shows which names none. */
const general = 'page';

export const methods: Methods = {
  'qorads_group_web.list'({ slug }: { slug?: string | null }, { records }) {
    const [object] = records.list('qorads_group', { filters: { data__slug: slug || general }, limit: 1 }).objects;
    return { status: 'success', ...(object && { object }) };
  },

  'qorads_web.list': ({ slug }: { slug?: string | null }, { records }) =>
    records.list('qorads', { filters: { data__group_slug: slug || general }, order_by: ['data__sort'] }),
};
