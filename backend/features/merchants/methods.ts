import { arg, forAll, listArgs, type Methods } from '../../methods/index.ts';
import { notFound } from '../../records/index.ts';
import { merchantTable } from './tables.ts';

export const methods: Methods = {
  // An owner would otherwise find their own application among the stores.
  'qorstore_web.list': forAll(listArgs, (kwargs, { generic }) =>
    generic.list(merchantTable, kwargs, { apply_state: 'success' }),
  ),

  'qorstore_web.detail': forAll({ uuid: arg.uuid }, ({ uuid }, { generic }) => {
    const object = generic.get(merchantTable, uuid);
    if (!object) throw notFound();
    return { status: 'success', object };
  }),
};
