/*
 * Lists the links that the centre can offer, as entries with a caption, an icon and a page. The
 * tools are a fixed list, while the functions are paired with a module name and pass through
 * functionsOf, which keeps those whose module is truthy in the summary's qormods. Both lists are
 * built once, when the module loads, so whatever depends on the company has to be decided in
 * functionsOf.
 */
import AlarmClock from 'lucide-react-native/icons/alarm-clock';
import BookOpen from 'lucide-react-native/icons/book-open';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import Clapperboard from 'lucide-react-native/icons/clapperboard';
import Coins from 'lucide-react-native/icons/coins';
import FileText from 'lucide-react-native/icons/file-text';
import Flag from 'lucide-react-native/icons/flag';
import Gift from 'lucide-react-native/icons/gift';
import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import Headset from 'lucide-react-native/icons/headset';
import Info from 'lucide-react-native/icons/info';
import MapPin from 'lucide-react-native/icons/map-pin';
import MessageCirclePlus from 'lucide-react-native/icons/message-circle-plus';
import MessagesSquare from 'lucide-react-native/icons/messages-square';
import Newspaper from 'lucide-react-native/icons/newspaper';
import NotebookPen from 'lucide-react-native/icons/notebook-pen';
import PenLine from 'lucide-react-native/icons/pen-line';
import Receipt from 'lucide-react-native/icons/receipt-japanese-yen';
import Settings from 'lucide-react-native/icons/settings';
import Star from 'lucide-react-native/icons/star';
import Ticket from 'lucide-react-native/icons/ticket';
import Users from 'lucide-react-native/icons/users';
import UsersRound from 'lucide-react-native/icons/users-round';
import Video from 'lucide-react-native/icons/video';
import Zap from 'lucide-react-native/icons/zap';
import { colors } from '../../../runtime/looks';
import { unlistedPage } from '../../../runtime/pageNames';
import { entry, type Entry, type SummaryState } from '../../common/account';

/**
 * These do not depend on qormods, so they are there before the summary has loaded and for a
 * company without any of the modules below. Each has a colour of its own as the last argument,
 * which the functions below leave out.
 */
export const tools: Entry[] = [
  entry('收货地址', MapPin, 'qoraddress_list', '#3d8bf2'),
  entry('我的收藏', Star, 'qorstar_list', '#f5a623'),
  entry('优惠券', Ticket, 'qorcoupon_mycoupon', colors.redOrange),
  entry('我的发票', Receipt, 'qorpiao_receiptlist', '#8a6be8'),
  entry('联系客服', Headset, 'qorsts_support', '#2fb57c'),
];

/**
 * The order here is the order of the result, because filtering keeps it. With only qorkill and
 * qornews set in qormods, functionsOf gives 去秒杀, 我的秒杀 and 新闻, in that order. The module is written
 * out for each entry and is not derived from the page name: qorevent_list, for one, hangs on
 * qorcheckin. A module may occur many times, and one that is missing from qormods simply drops its
 * entries.
 */
const functions: [module: string, entry: Entry][] = [
  ['qorcoupon', entry('去领券', Gift, 'qorcoupon_list')],
  ['qortuan', entry('去拼团', Users, unlistedPage('qortuan_grouponlist'))],
  ['qortuan', entry('我的拼团', UsersRound, unlistedPage('qortuan_groupontuanlist'))],
  ['qorkill', entry('去秒杀', Zap, 'qorkill_seckilllist')],
  ['qorkill', entry('我的秒杀', AlarmClock, 'qorkill_myseckill')],
  ['qorcred', entry('积分商城', Coins, unlistedPage('qorcred_list'))],
  ['qornews', entry('新闻', Newspaper, unlistedPage('qornews_newslist'))],
  ['qorcheckin', entry('活动报名', Flag, unlistedPage('qorevent_list'))],
  ['qortech', entry('知识付费', GraduationCap, unlistedPage('qortech_list'))],
  ['qorcheckin', entry('签到', CalendarCheck, 'qorcheckin_checkin')],
  ['qornote', entry('发布笔记', NotebookPen, unlistedPage('qornote_notescreate'))],
  ['qornote', entry('笔记社区', BookOpen, unlistedPage('qornote_noteslist'))],
  ['qornote', entry('发布文章', PenLine, unlistedPage('qornote_articlescreate'))],
  ['qornote', entry('文章社区', FileText, unlistedPage('qornote_articleslist'))],
  ['qornote', entry('发短视频', Video, unlistedPage('qornote_shortvideoscreate'))],
  ['qornote', entry('短视频', Clapperboard, unlistedPage('qornote_shortvideoslist'))],
  ['qornote', entry('发动态', MessageCirclePlus, unlistedPage('qornote_feedcreate'))],
  ['qornote', entry('动态列表', MessagesSquare, unlistedPage('qornote_feedslist'))],
  ['qornote', entry('系统设置', Settings, 'qorsts_settings')],
  ['qornote', entry('关于', Info, 'qorsts_about')],
];

/** The further functions of the modules that the company has installed. */
export const functionsOf = ({ qormods }: SummaryState): Entry[] =>
  functions.filter(([module]) => qormods[module]).map(([, shown]) => shown);
