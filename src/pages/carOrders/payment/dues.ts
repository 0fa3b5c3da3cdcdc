import type { SaleData } from '../../common/cars/saleRecords';
import type { PayableData } from '../../common/orders/orderRecords';
import type { CarOrderData, DealTable } from '../carOrder';

/** What differs between a seller's fee and a buyer's deposit, on the payment page and on its result. */
export interface Due<Data extends PayableData> {
  table: DealTable;
  /** In yuan. */
  amountOf(data: Data): number | undefined;
  isPaid(data: Data): boolean;
  isUnpaid(data: Data): boolean;
  /** Whether the payment page shows the amount. */
  isDue(data: Data): boolean;
  captionOf(data: Data): string | undefined;
  /** The form that marks an amount of 0 as paid. */
  paidForm: Partial<Data>;
  listPage: 'order_list' | 'buy_car_order';
}

export const fee: Due<SaleData & { product_name?: string }> = {
  table: 'sale_car',
  amountOf: (sale) => sale.service_fee,
  isPaid: (sale) => sale.pay_service_fee === true,
  isUnpaid: (sale) => sale.pay_service_fee === false,
  isDue: (sale) => sale.pay_service_fee !== true,
  captionOf: (sale) => sale.product_name,
  paidForm: { pay_service_fee: true },
  listPage: 'order_list',
};

export const deposit: Due<CarOrderData> = {
  table: 'car_order',
  amountOf: (order) => order.deposit,
  isPaid: (order) => order.deposit_type === 'key_1',
  isUnpaid: (order) => order.deposit_type === 'key_0',
  isDue: (order) => order.deposit_type === 'key_0',
  captionOf: () => '车辆定金',
  paidForm: { deposit_type: 'key_1' },
  listPage: 'buy_car_order',
};
