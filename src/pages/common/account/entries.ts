/*
 * Builds the lists of entries that personal pages show, and decides whether a person is a promoter
 * and whether distribution is offered at all. Everything here is a pure function of the account or
 * of the loaded summary, so a page gets current badges and entries by calling again after its
 * state changes.
 */
import BadgeJapaneseYen from 'lucide-react-native/icons/badge-japanese-yen';
import ChartNoAxesCombined from 'lucide-react-native/icons/chart-no-axes-combined';
import FilePenLine from 'lucide-react-native/icons/file-pen-line';
import HandCoins from 'lucide-react-native/icons/hand-coins';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import Package from 'lucide-react-native/icons/package';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import Truck from 'lucide-react-native/icons/truck';
import UserRoundPlus from 'lucide-react-native/icons/user-round-plus';
import Wallet from 'lucide-react-native/icons/wallet';
import type { Icon } from '../../../runtime/looks';
import type { PageName } from '../../../runtime/pageNames';
import type { MemberAccount } from '../records';
import type { Link } from './goToHref';
import type { OrderCounts, SummaryState } from './summary';

/** A way from a personal page to another page. */
export interface Entry {
  caption: string;
  icon: Icon;
  link: Link;
  /** Of the icon, where it is not that of the entries around. */
  color?: string;
  badge?: number;
}

/**
 * Leads to the page without a route parameter, and carries no badge.
 */
export const entry = (caption: string, icon: Icon, page: PageName, color?: string): Entry => ({
  caption,
  icon,
  link: { eventData: page },
  color,
});

export function orderEntries(counts: OrderCounts): Entry[] {
  // The state serves twice: 'topay' is the value of the order list's `state` parameter and also
  // the key of the count shown as the badge. The two must stay the same word.
  const inState = (caption: string, icon: Icon, state: string): Entry => ({
    caption,
    icon,
    link: { eventData: 'qororder_orderlist', eventData2: 'state', eventData3: state },
    badge: counts[state],
  });
  return [
    inState('待付款', Wallet, 'topay'),
    inState('待发货', Package, 'tosend'),
    inState('待收货', Truck, 'send'),
    entry('待评价', MessageSquareText, 'qorreview_toreview'),
    entry('退款/售后', BadgeJapaneseYen, 'qororder_refundlist'),
  ];
}

/**
 * Both the flag and the 'open' state are needed. A missing or null account is no promoter.
 */
export const isPromoter = (siteuser?: MemberAccount | null): boolean =>
  Boolean(siteuser?.pshop_open) && siteuser?.pshop_state === 'open';

/**
 * False until a summary has brought the `qorpsp` module, as the state starts with no modules.
 */
export const offersDistribution = ({ qormods, darurPlatform }: SummaryState): boolean =>
  Boolean(qormods.qorpsp) && darurPlatform !== 'ios';

/**
 * A promoter gets four entries; anyone else, a guest included, gets five, with the application
 * first.
 */
export const distributionEntries = (siteuser?: MemberAccount | null): Entry[] => [
  ...(isPromoter(siteuser) ? [] : [entry('申请分销', FilePenLine, 'qorpsp_apply')]),
  entry('分销中心', ChartNoAxesCombined, 'qorpsp_pshop'),
  entry('查看订单', ReceiptText, 'qorpsp_order'),
  entry('邀请好友', UserRoundPlus, 'qorpsp_share'),
  entry('余额提现', HandCoins, 'qorpsp_withdraw'),
];
