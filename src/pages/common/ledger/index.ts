export { BalanceBanner } from './BalanceBanner';
export { LedgerPage } from './LedgerPage';
export { LedgerRow } from './LedgerRow';
export { LedgerTotal } from './LedgerTotal';
export { loadUserInfo, type MemberState } from './loadUserInfo';
