/**
 * Gives the English for the Chinese texts around saved items, keyed by the exact source text.
 */
export const english = {
  商品: 'Items',
  店铺: 'Stores',
  暂无相关收藏: 'Nothing saved yet',
  收藏于: 'Saved on',
  此收藏不可访问: 'This item is no longer available',
};
