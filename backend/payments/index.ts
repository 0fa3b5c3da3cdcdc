export { changeBalance, walletTable } from './balance.ts';
export {
  changeChannel,
  chargeTable,
  createCharge,
  defineChargeKind,
  dueCharge,
  payCharge,
  payChargeFromBalance,
  voidCharge,
  type Channel,
  type Charge,
} from './charges.ts';
export { changePoints, pointsTable, releasePoints } from './points.ts';
