export interface PlanOption {
  key: string;
  name: string;
}

const options = (...names: string[]): PlanOption[] => names.map((name, index) => ({ key: `key_${index}`, name }));

export const ratioOptions = options('10%', '20%', '30%', '40%');
export const stagesOptions = options('12期', '24期', '36期', '48期');

const MONTHLY_INTEREST = 0.005;

const numberOf = (choices: PlanOption[], key: string) =>
  parseInt((choices.find((option) => option.key === key) ?? choices[0]).name, 10);

interface PricePlan {
  /** The down payment in yuan. */
  firstPrice: number;
  /** The monthly instalment in yuan, with two decimals. */
  monthPrice: string;
}

/** Splits a price into a down payment and equal monthly instalments; a missing price counts as 0. */
export function planPrice(price: unknown, ratioKey: string, stagesKey: string): PricePlan {
  const total = Number(price) || 0;
  const firstPrice = total * (numberOf(ratioOptions, ratioKey) / 100);
  const growth = (1 + MONTHLY_INTEREST) ** numberOf(stagesOptions, stagesKey);
  const monthPrice = ((total - firstPrice) * MONTHLY_INTEREST * growth) / (growth - 1);
  return { firstPrice, monthPrice: monthPrice.toFixed(2) };
}
