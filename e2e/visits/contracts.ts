/*
 * Opens the contract pages, either from a car the visitor has bought or on a contract in a given
 * state.
 */
import type { Sample, Visit, Visits } from '../visit.ts';

/**
 * The car is reached through the visitor's own order in state key_3, whose data holds the car's
 * uuid.
 */
const boughtCar = ({ first, me }: Sample) => ({
  car_uuid: first('car_order', { siteuser_id: me, order_status: 'key_3' }).data.car_info_uuid,
});

/**
 * The attachment type serves as the visit's name too, which keeps the two labels apart.
 */
const startFrom = (attachment_type: 'user' | 'store'): Visit => ({
  name: attachment_type,
  params: (sample) => ({
    ...boughtCar(sample),
    uuid: sample.first('qorsigned_contract_temple', { attachment_type }).uuid,
  }),
});

/**
 * The page wants the contract's uuid, which the item holds in its data, and not the uuid of the
 * item itself.
 */
const contractIn = (state: string): Visit => ({
  params: ({ first }) => ({ uuid: first('qorsigned_contract_item', { state }).data.contract_uuid }),
});

export default {
  'app_usedcar-qorsigned_contracttemple': { params: boughtCar },
  'app_usedcar-qorsigned_contractlist': { params: boughtCar },
  'app_usedcar-qorsigned_contractsubmit': [startFrom('user'), startFrom('store')],
  'app_usedcar-qorsigned_contractwrite': contractIn('towrite'),
  'app_usedcar-qorsigned_contractdetail': contractIn('tosign'),
} satisfies Visits;
