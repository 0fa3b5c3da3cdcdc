/*
 * Serves a list of agreements and the detail of a single one, both through the same backend
 * method. The list leaves the records of its replies in a global, and the detail looks there
 * before it asks the backend. A detail opened without a visit to the list therefore still works,
 * at the cost of a request.
 */
import type { DarurVykProxy, PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { loadState, pagedList, pagedState, pageLoad, type LoadState, type PagedState } from '../common/behaviours';
import { findHanded, type DataRecord } from '../common/records';

declare global {
  interface RouteParams {
    qorterms_detail: { uuid: string; type: string };
  }
}

export interface AgreementData {
  name?: string;
  /** HTML, or the editor's document. */
  description?: string | null;
  type?: string;
  _type_display?: string;
}

type Agreement = DataRecord<AgreementData>;

declare global {
  interface GlobalLocals {
    /** The list's records, which nothing clears. */
    mergeterms_web_list: Agreement[];
  }
}

const METHOD = 'qorterms_terms_web.list';

export const agreementListStore = (vyk: DarurVykProxy) =>
  defineStore(pagedState<Agreement>(16), {
    ...pagedList<PagedState<Agreement>>(vyk, {
      method: METHOD,
      // The list asks for active agreements only; the detail's filters carry no such condition.
      kwargs: () => ({ aggs: {}, filters: { data__active: true }, order_by: [] }),
      // An empty reply is passed over, so it cannot wipe the records that the detail page may
      // still use.
      onReply(_context, { objects }) {
        if (objects?.length) vyk.setGlobalLocals('mergeterms_web_list', objects);
      },
    }),

    clickItem: (_context, { context }: BoundEvent<{ eventData: Agreement }>) =>
      vyk.app.goToPappUrl('qorterms_detail', { uuid: context.eventData.uuid }),
  });

interface AgreementDetailState extends LoadState {
  ready: boolean;
  item: Agreement | null;
}

const detailState: AgreementDetailState = { ...loadState, ready: false, item: null };

function findAgreement(vyk: PageProxy<'qorterms_detail'>) {
  const { uuid, type } = vyk.query;
  // With neither key there is nothing to look for: null is committed as the item and no request is
  // made.
  if (!uuid && !type) return null;
  return findHanded<AgreementData>(vyk, {
    method: METHOD,
    handed: vyk.getGlobalLocals('mergeterms_web_list'),
    // This test and the filters below have to follow the same rule, uuid first and type only
    // without one. Otherwise a handed record could differ from the one the backend would give.
    matches: (record) => (uuid ? record.uuid === uuid : record.data.type === type),
    filters: uuid ? { uuid } : { data__type: type },
  });
}

export const agreementDetailStore = (vyk: PageProxy<'qorterms_detail'>) =>
  defineStore(detailState, {
    ...pageLoad<AgreementDetailState>(vyk, {
      flag: 'ready',
      load: async ({ commit }) => commit('setState', { 'state.item': await findAgreement(vyk) }),
    }),
    back: () => vyk.navigateBack(),
  });
