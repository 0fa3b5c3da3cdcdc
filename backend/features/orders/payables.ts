import { defineHook } from '../../hook.ts';
import type { PaymentCode } from './kinds.ts';
import type { BankTransfer } from './values.ts';

/** What the payment page's methods need of whatever they pay for: an order, a deposit, a fee. */
export interface Payable {
  chargeId: number | null;
  /** The slug of the page that shows it, to which the order detail hands it on. */
  detailPage: string;
  /** What the wallet shows for a payment from the balance. */
  remark: string;
  /** Refuses a method that is not for it. Whether its charge is due is asked anyway. */
  check?(code: PaymentCode): void;
  /** These two record the buyer's choice. No money has come yet. */
  onCashOnDelivery(): void;
  onTransfer(transfer: BankTransfer): void;
}

/** Asks the features for a record that is paid like an order. Each answers only that user's own, else null. */
export const findPayable = defineHook<{ uuid: string; siteuserId: number }, Payable | null>();
