export const photoFields = ['img1', 'img2', 'img3', 'img4', 'img5', 'img6'] as const;

/** Where the proceeds are paid to. */
export const accountFields = ['account_bank', 'account_name', 'account_number'] as const;
