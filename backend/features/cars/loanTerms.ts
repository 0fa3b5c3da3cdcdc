export const paymentRatios = ['首付10%', '首付20%', '首付30%', '首付40%'] as const;
export const stages = ['12期', '24期', '36期', '48期'] as const;

/** At half a percent a month. */
export const monthlyPayment = (amount: number, months: number) => {
  const growth = 1.005 ** months;
  return (amount * 0.005 * growth) / (growth - 1);
};
