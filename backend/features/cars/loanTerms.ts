export const paymentRatios = ['首付10%', '首付20%', '首付30%', '首付40%'] as const;
export const stages = ['12期', '24期', '36期', '48期'] as const;
