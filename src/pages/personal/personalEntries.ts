/*
 * Supplies the fixed tile lists for the personal page as plain data. Each tile is built by `entry`
 * from a caption, an icon, a link target and, for the car tiles, a colour of its own. Nothing here
 * acts on a tap: the page binds the car tiles and the tools to store actions when it draws them.
 */
import ClipboardCheck from 'lucide-react-native/icons/clipboard-check';
import Clock from 'lucide-react-native/icons/clock';
import Gift from 'lucide-react-native/icons/gift';
import Headset from 'lucide-react-native/icons/headset';
import Heart from 'lucide-react-native/icons/heart';
import History from 'lucide-react-native/icons/history';
import MapPin from 'lucide-react-native/icons/map-pin';
import ReceiptJapaneseYen from 'lucide-react-native/icons/receipt-japanese-yen';
import Settings from 'lucide-react-native/icons/settings';
import Ticket from 'lucide-react-native/icons/ticket';
import Users from 'lucide-react-native/icons/users';
import UsersRound from 'lucide-react-native/icons/users-round';
import { colors } from '../../runtime/looks';
import { entry, type Entry } from '../common/account';

export const carEntries: Entry[] = [
  entry('买车订单', ClipboardCheck, 'buy_car_order', colors.accent),
  entry('卖车订单', ReceiptJapaneseYen, 'order_list', '#f5a623'),
  entry('预约看车', Clock, 'reservation', '#3d8bf2'),
  entry('合伙人', Users, 'partner', '#2fb57c'),
];

/**
 * A tool without `isOpenToGuests` is bound to `topage`, which asks for a login first, so a new
 * tool is gated unless it is marked. The flag is spread onto what `entry` returns.
 */
export const tools: (Entry & { isOpenToGuests?: boolean })[] = [
  entry('浏览记录', History, 'page7'),
  entry('我的收藏', Heart, 'page4'),
  { ...entry('领券中心', Gift, 'qorcoupon_list'), isOpenToGuests: true },
  entry('我的优惠券', Ticket, 'qorcoupon_mycoupon'),
  entry('收货地址', MapPin, 'qoraddress_list'),
  entry('联系客服', Headset, 'qorsts_support'),
  entry('分享好友', UsersRound, 'qorshare_share'),
  entry('账号与安全', Settings, 'qoraccount_account'),
];
