/**
 * Gives the English for fixed captions, each found by its exact Chinese text.
 */
export const english: Record<string, string> = {
  首页: 'Home',
  买车: 'Buy',
  卖车: 'Sell',
  收藏: 'Saved',
  我的: 'Me',
};
