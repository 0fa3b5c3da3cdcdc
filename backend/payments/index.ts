export { changeBalance, payBack, walletTable } from './balance.ts';
export { channelCodes, channels, isChannel, type Channel } from './channels.ts';
export {
  announceTransfer,
  changeChannel,
  chargeTable,
  checkUnannounced,
  createCharge,
  defineChargeKind,
  dueCharge,
  payCharge,
  payChargeFromBalance,
  voidCharge,
  withdrawTransfer,
} from './charges.ts';
export { changePoints, pointsTable } from './points.ts';
