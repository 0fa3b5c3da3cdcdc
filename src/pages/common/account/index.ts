export { Avatar } from './Avatar';
export { avatarUpload } from './avatarUpload';
export { Banner } from './Banner';
export { distributionEntries, entry, isPromoter, offersDistribution, orderEntries, type Entry } from './entries';
export { EntryTiles } from './EntryTiles';
export { goToHref, type Link } from './goToHref';
export { loadPlatform, loadSummary, summaryState, type SummaryState } from './summary';
