import { forAll, listArgs, type Methods } from '../../methods/index.ts';
import { agreementTable } from './tables.ts';

export const methods = {
  /** A page that asks by kind takes the first one, so a draft is served to nobody, staff included. */
  'qorterms_terms_web.list': forAll(listArgs, (kwargs, { generic }) =>
    generic.list(agreementTable, kwargs, { active: true }),
  ),
} satisfies Methods;
