import { voidCharge } from '../../payments/index.ts';
import { memberTable, notFound, Refused, type Key, type Records } from '../../records/index.ts';
import { carTable, type Car } from '../cars/tables.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { toWholeFen } from '../orders/dues.ts';
import { deposit } from './deposit.ts';
import { carOrderCompleted } from './hooks.ts';
import { carOrderTable, reservationTable, type CarOrder } from './tables.ts';

// The company's side of a car order. But for cancelling, no page takes these steps.

const ON_SALE = 'key_1';
const SOLD = 'key_2';
const LOCKED = 'key_5';

/** Runs `work`, all or nothing, if the order is in a state that `allows` it. */
function step(
  records: Records,
  key: Key,
  allows: (data: CarOrder['data']) => boolean,
  work: (order: CarOrder) => void,
) {
  return records.transaction(() => {
    const order = records.get(carOrderTable, key);
    if (!order) throw notFound();
    if (!allows(order.data)) throw new Refused('订单的当前状态不允许此操作');
    work(order);
    return records.get(carOrderTable, key)!;
  });
}

const carOf = (records: Records, { data }: CarOrder) => records.get(carTable, data.car_info_uuid)!;

const holdsDeposit = ({ order_status, deposit_type }: CarOrder['data']) =>
  order_status === 'key_1' && deposit_type === 'key_1';

/** Nobody else can have the car now, so nobody should come for it. */
function cancelOtherBookings(records: Records, { uuid, data: { name } }: Car, buyer: string): void {
  for (const booking of records.all(reservationTable, { car_info_uuid: uuid, status: 'key_0' })) {
    records.update(reservationTable, booking, { status: 'key_1' });
    if (booking.data.member_uuid === buyer) continue;
    sendMessage(records, records.get(memberTable, booking.data.member_uuid)!.data.siteuser_id!, {
      message_type: 'car',
      name: '看车预约已取消',
      description: `您预约的“${name}”已被订购，预约已取消。可以看看其他车辆。`,
      vykhref: 'app_usedcar-page2',
    });
  }
}

interface OrderTerms {
  /** In yuan. */
  deposit: number;
  /** The uuid of the member who will hand the car over. */
  adviser: string;
}

/** The visitor has seen the car and wants it: the booking is done, and the car is held for them at its price. */
export const openCarOrder = (records: Records, reservation: Key, terms: OrderTerms): CarOrder =>
  records.transaction(() => {
    const booking = records.get(reservationTable, reservation);
    if (booking?.data.status !== 'key_0') throw new Refused('预约不存在或已结束');
    const car = records.get(carTable, booking.data.car_info_uuid)!;
    if (car.data.car_status !== ON_SALE) throw new Refused('该车辆当前不在售');
    if (car.data.sale_car_user_uuid === booking.data.member_uuid) throw new Refused('不能订购自己出售的车辆');
    const siteuserId = records.get(memberTable, booking.data.member_uuid)!.data.siteuser_id!;
    records.update(reservationTable, booking, { status: 'key_2' });
    cancelOtherBookings(records, car, booking.data.member_uuid);
    records.update(carTable, car, { car_status: LOCKED });
    const order = records.create(carOrderTable, {
      siteuser_id: siteuserId,
      car_info_uuid: car.uuid,
      reservation_record_uuid: booking.uuid,
      member_uuid: terms.adviser,
      deposit: toWholeFen(terms.deposit),
      full: car.data.price ?? 0,
    });
    return deposit.demand(records, order);
  });

/** The transfer, or the cash, that the buyer announced has come. */
export const confirmDeposit = (records: Records, key: Key) =>
  step(
    records,
    key,
    () => true,
    (order) => deposit.receive(records, order),
  );

export const refuseDepositTransfer = (records: Records, key: Key) =>
  step(
    records,
    key,
    () => true,
    (order) => deposit.refuseTransfer(records, order),
  );

/** The rest of the price is paid and the car handed over. */
export const completeCarOrder = (records: Records, key: Key) =>
  step(records, key, holdsDeposit, (order) => {
    const completed = records.update(carOrderTable, order, { order_status: 'key_3', full_type: 'key_1' });
    records.update(carTable, carOf(records, order), { car_status: SOLD });
    carOrderCompleted.call(records, completed);
  });

/** Into the buyer's balance. The car stays held until the order is cancelled. */
export const refundDeposit = (records: Records, key: Key) =>
  step(records, key, holdsDeposit, (order) => {
    deposit.payBack(records, order);
    records.update(carOrderTable, order, { deposit_type: 'key_2' });
  });

/** Ends an open order of which the company holds no money, and frees its car. */
export const cancelCarOrder = (records: Records, key: Key) =>
  step(
    records,
    key,
    ({ order_status, deposit_type }) => ['key_0', 'key_1'].includes(order_status) && deposit_type !== 'key_1',
    (order) => {
      deposit.checkNoTransfer(order);
      voidCharge(records, order.data.order_id);
      records.update(carOrderTable, order, { order_status: 'key_2' });
      const car = carOf(records, order);
      if (car.data.car_status === LOCKED) records.update(carTable, car, { car_status: ON_SALE });
    },
  );
