/*
 * Names the calls by which clients reach orders, and says who may make them: settings, payment
 * methods and express firms are for everybody, orders and parcels for members. The handlers stay
 * thin. Those that change an order fetch it through `generic.own` and pass it to a step from
 * `progress.ts`, whose result they return.
 */
import { arg, forAll, forMembers, listArgs, type Methods } from '../../methods/index.ts';
import { unpaidChildOf } from './order.ts';
import { ownPayable, paymentMethods } from './paymentMethods.ts';
import { cancelOrder, confirmReceipt } from './progress.ts';
import { expressTable, orderConfigTable, orderTable, parcelTable, paymentMethodTable } from './tables.ts';

/**
 * The payment methods are spread in first, so an entry below with the same name would replace one
 * of them.
 */
export const methods = {
  ...paymentMethods,

  'qororder_payment.list': forAll({}, (_, { generic }) => generic.list(paymentMethodTable, {})),

  'qororder_config.get': forAll({}, (_, { records }) => ({
    status: 'success',
    object: records.ensure(orderConfigTable),
  })),

  'qororder_user.list': forMembers(listArgs, (kwargs, { generic }) => generic.list(orderTable, kwargs)),

  'qororder_user.detail': forMembers({ uuid: arg.uuid }, ({ uuid }, context) => {
    // Nothing found here is not yet an error, since the uuid may be that of another payable
    // record, which `ownPayable` looks up.
    const order = context.generic.get(orderTable, uuid);
    // Of a deposit or a fee the order detail needs only the page to hand it on to.
    const object = order ?? { uuid, data: { vykhref_orderdetail: ownPayable(context, uuid).detailPage } };
    // Both cases answer with a uuid and data, so a client can read `vykhref_orderdetail` without
    // knowing which it got.
    return { status: 'success', object };
  }),

  'qororder_user.get_topay_child_order': forMembers(
    { parent_order_uuid: arg.uuid },
    ({ parent_order_uuid }, { records, generic }) => ({
      status: 'success',
      object: unpaidChildOf(records, generic.own(orderTable, parent_order_uuid)),
    }),
  ),

  'qororder_user.create_action_user_cancel': forMembers(
    { order_uuid: arg.uuid },
    ({ order_uuid }, { records, generic }) => ({
      status: 'success',
      object: cancelOrder(records, generic.own(orderTable, order_uuid)),
    }),
  ),

  'qororder_user.create_action_user_success': forMembers(
    { order_uuid: arg.uuid },
    ({ order_uuid }, { records, generic }) => ({
      status: 'success',
      object: confirmReceipt(records, generic.own(orderTable, order_uuid)),
    }),
  ),

  'qorexp_express_api.get_express_list': forAll(listArgs, (kwargs, { generic }) => generic.list(expressTable, kwargs)),

  'qorexp_express_api.get_delivery_list': forMembers({ filters: arg.form }, ({ filters }, { generic }) =>
    generic.list(parcelTable, {}, { item_uuid: String(filters.item_uuid ?? '') }),
  ),
} satisfies Methods;
