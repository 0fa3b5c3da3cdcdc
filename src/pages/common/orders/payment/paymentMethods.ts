import type { DataRecord } from '../../records';
import { isTransferInCheck, type PayableData } from '../orderRecords';
import { isPaymentApp } from './paymentApps';

interface PaymentPart {
  code?: string;
  name?: string;
  image?: string;
  /** In fen. */
  price: number;
}

export interface PaymentMethodData extends Omit<PaymentPart, 'price'> {
  account_name?: string;
  account_number?: string;
  account_bank?: string;
  /** Of the combined payment: what the balance pays, then what WeChat Pay does. */
  composeList?: PaymentPart[];
}

export type PaymentMethod = DataRecord<PaymentMethodData>;

/** These work only inside other companies' apps. */
const FOREIGN_CODES = ['TTPAY', 'KSPAY'];
const ONLINE_ONLY_TYPES = ['qorcharge', 'qorsplit'];
/** Nobody stands at the door with a membership card. */
const UNDELIVERED_TYPES = ['qorcard'];

export const findMethod = (methods: PaymentMethod[], code: string | null | undefined) =>
  methods.find(({ data }) => data.code === code) ?? null;

function isAllowed(code: string, order: PayableData): boolean {
  const { type = '', is_limit_payment_code, limit_payment_code } = order;
  if (FOREIGN_CODES.includes(code)) return false;
  if (ONLINE_ONLY_TYPES.includes(type) && !isPaymentApp(code)) return false;
  if (UNDELIVERED_TYPES.includes(type) && code === 'CODPAY') return false;
  // The money is on its way: its proof can be changed, but nothing is paid twice.
  if (isTransferInCheck(order)) return code === 'BANK';
  return !is_limit_payment_code || !limit_payment_code || code === limit_payment_code;
}

/** Null unless the balance pays a part of the price, and only a part. */
function compose(listed: PaymentMethod[], price: number, balance: number): PaymentPart[] | null {
  const [money, wechat] = [findMethod(listed, 'MONEY'), findMethod(listed, 'WXPAY')];
  if (!money || !wechat || balance <= 0 || balance >= price) return null;
  const part = ({ data: { code, name, image } }: PaymentMethod, share: number) => ({ code, name, image, price: share });
  return [part(money, balance), part(wechat, price - balance)];
}

/** Those of the backend's methods by which this order can be paid here. */
export const offeredMethods = (listed: PaymentMethod[], order: PayableData, balance = 0): PaymentMethod[] =>
  listed.flatMap((method) => {
    const { code } = method.data;
    if (!code || !isAllowed(code, order)) return [];
    if (code !== 'MONEY_WXPAY') return [method];
    const composeList = compose(listed, order.price ?? 0, balance);
    return composeList ? [{ ...method, data: { ...method.data, composeList } }] : [];
  });
