import type { Records } from '../../records/index.ts';
import { sum } from '../../sum.ts';
import { offersFor, offersOn, type Offers } from './offers.ts';
import { buyerPrice, percentOf } from './prices.ts';
import { findSku, type Sku } from './skus.ts';
import { obstacleTo } from './stock.ts';
import { productTable, type CartLine, type Product, type Promotion } from './tables.ts';

/** All amounts are whole fen. */
export interface PricedLine {
  line: CartLine;
  product: Product;
  sku: Sku | null;
  /** Of one unit, for this buyer, before promotions. */
  unitPrice: number;
  /** What each of the product's own discounts makes of `unitPrice`, the best first. Only that one applies. */
  discounts: { promotion: Promotion; unitPrice: number }[];
  /** Why the line can't be bought now. */
  obstacle: string | null;
  /** What the line costs, less its share of its group's reduction. */
  total: number;
}

/** The lines that count towards the same "spend and save" promotions. */
export interface PricedGroup {
  promotions: Promotion[];
  lines: PricedLine[];
}

export interface PricedCart {
  groups: PricedGroup[];
  /** The lines that are selected and can be bought; their totals add up to `totalPrice`. */
  payable: PricedLine[];
  totalPrice: number;
}

const isPayable = ({ line, obstacle }: PricedLine) => line.data.selected && !obstacle;

/** Parts `amount` by the weights, so that the shares are whole and add up. */
export function shareOut(amount: number, weights: number[]): number[] {
  let [left, weightLeft] = [amount, sum(weights)];
  return weights.map((weight) => {
    const share = weight && Math.round((left * weight) / weightLeft);
    left -= share;
    weightLeft -= weight;
    return share;
  });
}

const promotionsOn = (product: Product, offers: Offers, kind: Promotion['data']['kind']) =>
  offersOn(product, offers).promotions.filter(({ data }) => data.kind === kind);

function priceLine(records: Records, line: CartLine, offers: Offers): PricedLine {
  const { sku_key, product_quantity } = line.data;
  // A deleted product takes its lines along.
  const product = records.related(line, 'product_uuid', productTable)!;
  const sku = findSku(product.data, sku_key);
  const unitPrice = buyerPrice(product, sku?.config.price ?? product.data.price, offers);
  const discounts = promotionsOn(product, offers, 'discount')
    .map((promotion) => ({ promotion, unitPrice: percentOf(unitPrice, promotion.data.percent) }))
    .sort((one, other) => one.unitPrice - other.unitPrice);
  const total = (discounts[0]?.unitPrice ?? unitPrice) * product_quantity;
  const obstacle = obstacleTo(records, product, sku_key, product_quantity);
  return { line, product, sku, unitPrice, discounts, obstacle, total };
}

/** Takes off the best reduction that the payable lines reach together. */
function reduceGroup(promotions: Promotion[], lines: PricedLine[]): PricedGroup {
  const weights = lines.map((line) => (isPayable(line) ? line.total : 0));
  const spent = sum(weights);
  const reached = promotions.filter(({ data }) => spent >= data.min_price).map(({ data }) => data.reduction);
  const shares = shareOut(Math.min(spent, Math.max(0, ...reached)), weights);
  return { promotions, lines: lines.map((line, index) => ({ ...line, total: line.total - shares[index] })) };
}

/** The one rule for goods in cart, checkout and order: member price, then the best discount, then the group's reduction. */
export function priceCart(records: Records, siteuserId: number, lines: CartLine[]): PricedCart {
  const offers = offersFor(records, siteuserId);
  const thresholdsOf = ({ product }: PricedLine) => promotionsOn(product, offers, 'threshold');
  const alike = Map.groupBy(
    lines.map((line) => priceLine(records, line, offers)),
    (line) => String(thresholdsOf(line).map(({ id }) => id)),
  );
  const groups = [...alike.values()].map((group) => reduceGroup(thresholdsOf(group[0]), group));
  const payable = groups.flatMap((group) => group.lines).filter(isPayable);
  return { groups, payable, totalPrice: sum(payable.map(({ total }) => total)) };
}
