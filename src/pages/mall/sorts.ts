interface Sort {
  caption: string;
  /** The keys of `order_by`, joined by ",". */
  value: string;
}

export const NEWEST: Sort = { caption: '最新产品', value: 'data__order__float,-id' };
export const RELEVANCE: Sort = { caption: '综合', value: '' };

export const priceSorts: Sort[] = [
  { caption: '低价优先', value: 'data__price__int,-id' },
  { caption: '高价优先', value: '-data__price__int,-id' },
];

export const orderOf = (joined: string): string[] => (joined ? joined.split(',') : []);
