/*
 * Draws the parts that the buyer's and the seller's detail pages have in common: facts of the
 * order, the car, costs, delivery and payment. The components load nothing and hold no state; the
 * pages pass in records and decide what counts as paid. Most accept a missing record and then show
 * blank values or zeros, so a page can draw them before its data is there.
 */
import type { ReactNode } from 'react';
import { dateformat, priceformat } from '../../../runtime/filters';
import { colors, font } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { DealCard, type DealCardProps } from '../../common/cars/DealCard';
import { namesOf } from '../../common/cars/namesOf';
import { coverOf, type SaleData } from '../../common/cars/saleRecords';
import type { DataRecord, MemberData } from '../../common/records';
import type { CarData } from '../../common/records/records';
import { Card, Divider, Line, ValueRow } from '../../common/views';
import type { CarOrder, CarOrderData } from '../carOrder';

// The cards and rows that the buyer's and the seller's detail share.

type Deal = DataRecord<{ order_id?: string | number | null; _payment_code_display?: string }> | null;

/**
 * Groups the thousands but fixes no number of decimals: 123456.5 becomes ¥123,456.5.
 */
const grouped = (yuan: number) => `¥${yuan.toLocaleString('zh-CN')}`;

/**
 * The children follow the number and the time, so a page can add its own states to the card.
 */
export const OrderFacts = ({ deal, children }: { deal: Deal; children: ReactNode }) => (
  <Card title="订单信息">
    <ValueRow caption="订单编号" value={deal?.data?.order_id} />
    <ValueRow caption="下单时间" value={dateformat(deal?.created, 'datetimeseconds')} />
    {children}
  </Card>
);

const CarCard = (car: Pick<DealCardProps, 'picture' | 'title' | 'model'>) => (
  <DealCard heading="车辆信息" titleLines={2} modelLines={1} {...car} />
);

/**
 * For a car that has its own record. Brand and model are translated one by one and joined without
 * a space. Without a `vin` the line gets no label either.
 */
export function CarFacts({ car }: { car?: CarData }) {
  const { t } = usePage();
  const { brand, model } = namesOf(car);
  return (
    <CarCard
      picture={car?.car_imgs?.[0]?.value}
      title={t(brand) + t(model)}
      model={car?.vin && t('车架号: ') + car.vin}
    />
  );
}

/** A car that isn't listed yet, as its seller describes it. */
export function OfferedCarFacts({ sale }: { sale: SaleData }) {
  const { t } = usePage();
  // The seller's own vehicle, not a `car_info` record. The picture, though, is picked from the
  // whole sale by `coverOf`.
  const car = sale.user_vehicle_uuid__toone?.data;
  const { brand, model } = namesOf(car);
  return (
    <CarCard
      picture={coverOf(sale)}
      title={t(brand) + t(model)}
      model={car?.license_plate && `${t('车牌：')} ${car.license_plate}`}
    />
  );
}

/**
 * Takes finished text, because its callers format differently: the buyer's costs with `grouped`,
 * the seller's fee with `priceformat`.
 */
export const Total = ({ value }: { value: string }) => (
  <>
    <Divider />
    <ValueRow caption="合计金额" value={value} isBold color={colors.red} fontSize={13} />
  </>
);

export function CostRows({ order }: { order?: CarOrderData }) {
  const car = order?.car_info_uuid__toone?.data;
  // The price comes from the order, the two fees from the car's record, and a missing amount
  // counts as 0. So 100000, 500 and no registration fee add up to ¥100,500.
  const [price, transfer, registration] = [order?.full ?? 0, car?.closing_cost ?? 0, car?.registration_fee ?? 0];
  return (
    <>
      <ValueRow caption="车辆价格" value={grouped(price)} />
      <ValueRow caption="过户费用" value={priceformat(transfer, 'cnyfloat')} />
      <ValueRow caption="上牌费用" value={priceformat(registration, 'cnyfloat')} />
      <Total value={grouped(price + transfer + registration)} />
    </>
  );
}

/**
 * Leaves out whichever of nickname and mobile is missing, so no stray spaces remain; with neither,
 * the value is an empty string.
 */
export const PersonRow = ({ caption, account }: { caption: string; account: MemberData['siteuser_id__toone'] }) => (
  <ValueRow caption={caption} value={[account?.nickname, account?.mobile].filter(Boolean).join('  ')} lines={1} />
);

export function DeliveryRows({ order, adviserCaption }: { order: CarOrder | null; adviserCaption: string }) {
  const { t } = usePage();
  // The address belongs to the store of the ordered car. It goes above the store's name, and a
  // missing one of the two leaves no blank line. The delivery time is the order's last change,
  // filled in once the order is completed.
  const store = order?.data?.car_info_uuid__toone?.data?.store_info_uuid__toone?.data;
  return (
    <>
      <ValueRow
        caption="交付地址"
        value={[store?.address, store?.name].flatMap((line) => (line ? t(line) : [])).join('\n')}
      />
      <PersonRow caption={adviserCaption} account={order?.data?.member_uuid__toone?.data?.siteuser_id__toone} />
      <ValueRow
        caption="交付时间"
        value={order?.data.order_status === 'key_3' ? dateformat(order.last_modified, 'date') : ''}
      />
    </>
  );
}

/**
 * The page passes `isPaid` because the two sides judge it by different fields, the deposit for a
 * buyer and the service fee for a seller. Until then the time stays blank.
 */
export function PaymentFacts({ deal, isPaid }: { deal: Deal; isPaid: boolean }) {
  const { pm } = usePage();
  return (
    <Card title="支付信息">
      <ValueRow caption="支付方式" value={deal?.data?._payment_code_display} />
      <ValueRow caption="支付时间" value={isPaid ? dateformat(deal?.last_modified, 'datetimeseconds') : ''} />
      <ValueRow caption="交易流水号">
        {/* Small, so that all its 36 characters can be read out to the customer service. */}
        <Line text={deal?.uuid} lines={2} style={[font.tiny(pm, colors.textStrong), { flexShrink: 1 }]} />
      </ValueRow>
    </Card>
  );
}
