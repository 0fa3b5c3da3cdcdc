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
} from './charges.ts';
export { changePoints, pointsTable } from './points.ts';
