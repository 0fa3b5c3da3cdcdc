/*
 * Fills the sample data with car trades through the same steps the real methods use, each run by
 * ago at a past day and time. Six cars from other members and one from the sample member are
 * listed first, since an order needs a booking and a car on sale. The calls then move from 57 days
 * ago towards now, and every later step takes the id or car that an earlier one gave.
 */
import { days, later } from '../../clock.ts';
import type { Person } from '../../sample/person.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { sampleBuyers } from '../members/sample.ts';
import { listedSampleSale } from '../selling/sampleSales.ts';
import { payOut } from '../selling/steps.ts';
import { bookViewing, orderCar, orderCarAndPay } from './sampleOrders.ts';
import { cancelCarOrder, completeCarOrder, refundDeposit } from './steps.ts';

/** The sample member has bookings and orders in every state, and has sold a car. The cars come from other members. */
export function seedCarOrders(seeder: Seeder): void {
  const { records, member } = seeder;
  const others = sampleBuyers(seeder);
  const ago = <Result>(count: number, time: string, work: () => Result) => seeder.at(seeder.daysAgo(count, time), work);
  const listed = (seller: Person, number: number) =>
    ago(57, `${number}:${3 * number}`, () => listedSampleSale(seeder, seller, number));
  // Sellers 1 to 6 get numbers 10 to 15, which also set the listing times: 10:30 for the first,
  // 15:45 for the last.
  const [bought, refunded, freed, held, waiting, unpaid] = others
    .slice(1, 7)
    .map((seller, index) => listed(seller, 10 + index).data.car_info_uuid!);

  const sale = listed(member, 16);
  // Buyer 7 has no car above, and the member couldn't order their own. The deposit must be paid,
  // or completeCarOrder refuses.
  const delivery = ago(50, '15:20', () => orderCarAndPay(seeder, others[7], sale.data.car_info_uuid!, 2000));
  ago(46, '11:05', () => completeCarOrder(records, delivery.id));
  ago(45, '10:00', () => payOut(records, sale.id));

  const completed = ago(36, '14:10', () => orderCarAndPay(seeder, member, bought, 3000));
  ago(31, '16:42', () => completeCarOrder(records, completed.id));
  const regretted = ago(21, '10:48', () => orderCarAndPay(seeder, member, refunded, 500));
  ago(19, '09:15', () => refundDeposit(records, regretted.id));
  // No deposit is paid here, as cancelCarOrder refuses while one is held. Cancelling puts the car
  // back on sale, so it can be booked below.
  const cancelled = ago(14, '17:03', () => orderCar(seeder, member, freed, 2000));
  ago(13, '08:26', () => cancelCarOrder(records, cancelled.id));
  ago(7, '11:37', () => orderCarAndPay(seeder, member, held, 2000));
  ago(3, '15:52', () => orderCar(seeder, member, waiting, 2000));
  ago(2, '10:19', () => orderCar(seeder, member, unpaid, 1000));

  // A function, so that the day is worked out inside ago. Only the date part is kept, because
  // bookViewing adds the time.
  const bookAhead = (count: number) => bookViewing(member, freed, later(days(count)).slice(0, 10));
  const id = ago(1, '12:30', () => bookAhead(2));
  // A booking can be changed only while it is key_0, so this works once. The next booking stays
  // open.
  ago(1, '19:40', () => member.run('reservation_record_admin.update', { id, formData: { status: 'key_1' } }));
  ago(1, '19:44', () => bookAhead(4));
}
