/*
 * Fills the sample data with sale requests at different stages, each step set back to a day and
 * time in the past. Sellers act through the same methods as real ones, and the company's side
 * through the functions of steps.ts. Each car has its own number from 0 to 9, which gives it its
 * own licence plate.
 */
import type { Seeder } from '../../sample/seeder.ts';
import { carTable } from '../cars/tables.ts';
import { sampleBuyers } from '../members/sample.ts';
import { addSampleCar, listedSampleSale, paidSampleSale, submitSampleSale } from './sampleSales.ts';
import { approveSale, refundFee, rejectSale, startReview } from './steps.ts';
import type { Sale } from './tables.ts';

/** The sample member's garage shows every group of buttons. The car that they have not offered is the default one. */
export function seedSelling(seeder: Seeder): void {
  const { records, member, staff } = seeder;
  // Hands on what `work` returns, so that a later step can use the request. The calls don't follow
  // the calendar: day 15 is followed by 3 and then 9.
  const ago = <Result>(count: number, time: string, work: () => Result) => seeder.at(seeder.daysAgo(count, time), work);
  const askForRefund = (seller: typeof member, { id }: Sale) =>
    seller.run('sale_car_admin.update', { id, formData: { apply_refund: true } });

  ago(58, '20:12', () => addSampleCar(seeder, member, 0));

  const withdrawn = ago(52, '10:05', () => listedSampleSale(seeder, member, 1));
  // The request names its car by uuid, while the update below goes by id.
  const { id } = records.get(carTable, withdrawn.data.car_info_uuid!)!;
  ago(30, '21:40', () => member.run('car_info_admin.update', { id, formData: { car_status: 'key_4' } }));
  ago(24, '11:30', () => listedSampleSale(seeder, member, 2));

  const regretted = ago(15, '16:18', () => paidSampleSale(seeder, member, 3));
  // Never granted here, so this request stays paid with its refund pending.
  ago(3, '09:02', () => askForRefund(member, regretted));
  ago(9, '14:45', () => paidSampleSale(seeder, member, 4));

  const approved = ago(6, '19:26', () => submitSampleSale(seeder, member, 5));
  ago(5, '10:10', () => approveSale(records, approved.id, 599));

  const rejected = ago(4, '12:37', () => submitSampleSale(seeder, member, 6));
  ago(3, '15:00', () => rejectSale(records, rejected.id, '中控台照片看不清里程表，请在通电状态下重新拍摄后提交。'));

  const inReview = ago(2, '08:51', () => submitSampleSale(seeder, member, 7));
  ago(1, '09:30', () => startReview(records, inReview.id, staff.memberUuid));
  ago(1, '18:14', () => submitSampleSale(seeder, member, 8));

  // The refunded sale belongs to another member, so the fee goes into that one's balance and the
  // request stays out of the sample member's garage.
  const [another] = sampleBuyers(seeder);
  const refunded = ago(40, '13:20', () => paidSampleSale(seeder, another, 9));
  ago(38, '17:45', () => askForRefund(another, refunded));
  ago(37, '10:00', () => refundFee(records, refunded.id));
}
