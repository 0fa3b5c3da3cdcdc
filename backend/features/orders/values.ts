// What orders, lines and parcels hold beside plain fields.

export interface OrderAddress {
  id: number;
  data: { name: string; mobile: string; address: string; detail: string };
}

export interface BankTransfer {
  bank_remark: string;
  bank_images: { value: string }[];
}

/** A line's price before and after a promotion, and the price to show for one piece. */
export interface Promotion {
  price: number;
  afterPromotionPrice: number;
  displayAfterPromotionPrice: number;
}

export interface TraceEntry {
  AcceptTime: string;
  AcceptStation: string;
}
