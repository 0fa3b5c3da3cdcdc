/*
 * Lists the equipment a car can have, with a caption and an icon for each item, and picks out what
 * a given car has. `itemsOf` looks up the flag of each item in the car's `car_config` record and
 * keeps those with a truthy value, in the order of the list. Without a record it returns an empty
 * list. The flag is the only link between an item and the record, so a misspelt one raises no
 * error: the item just never shows. Icons come from Lucide or are drawn from SVG paths, once, when
 * the module loads.
 */
import AirVent from 'lucide-react-native/icons/air-vent';
import Bluetooth from 'lucide-react-native/icons/bluetooth';
import CirclePower from 'lucide-react-native/icons/circle-power';
import Gauge from 'lucide-react-native/icons/gauge';
import Leaf from 'lucide-react-native/icons/leaf';
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import Monitor from 'lucide-react-native/icons/monitor';
import MonitorSmartphone from 'lucide-react-native/icons/monitor-smartphone';
import Navigation2 from 'lucide-react-native/icons/navigation-2';
import SmartphoneCharging from 'lucide-react-native/icons/smartphone-charging';
import SmartphoneNfc from 'lucide-react-native/icons/smartphone-nfc';
import Snowflake from 'lucide-react-native/icons/snowflake';
import SquareParking from 'lucide-react-native/icons/square-parking';
import type { Icon } from '../../runtime/looks';
import { drawIcon } from '../../runtime/looks/drawIcon';

/**
 * One entry of `highlights` or `safetyItems`. Both lists share this shape, so `itemsOf` can filter
 * either against the same record; their flags don't clash, as one uses `key…` and the other
 * `save…`.
 */
export interface EquipmentItem {
  /** The field of the car's `car_config` record that tells whether it has the item. */
  flag: string;
  /**
   * The Chinese text for the item. Nothing is looked up by it, so it can be reworded without
   * touching the record.
   */
  caption: string;
  /**
   * Either a Lucide component or the result of `drawIcon`; both fit the same type, so a list can
   * mix them.
   */
  icon: Icon;
  /** Has a line of its own. */
  isAlone?: boolean;
}

/**
 * SVG path data shared by the four seat icons. Further strokes are appended straight after it,
 * which works without a separator because an appended part begins with an absolute `M` and so
 * starts a new subpath at its own coordinates. A lower-case `m` would count from where this path
 * ends.
 */
const seat = 'M7 3.5h2.2l2 9H17a2 2 0 0 1 2 2V17H9.6a2 2 0 0 1-2-1.6L5.5 5.3A1.5 1.5 0 0 1 7 3.5ZM9.5 20.5h8.5';
/**
 * Two circles around (12, 12), the rim with radius 9 and the hub with radius 2.2. Each is made of
 * two half arcs, from (12, 21) up to (12, 3) and back for the rim, because an SVG arc that ends
 * where it starts draws nothing.
 */
const wheel = 'M12 21a9 9 0 1 0 0-18 9 9 0 0 0 0 18ZM12 14.2a2.2 2.2 0 1 0 0-4.4 2.2 2.2 0 0 0 0 4.4Z';
/**
 * A half circle of radius 6.5 that bulges to the right, closed by a curve on the left. The two
 * headlight icons add their strokes to it, with the beams to the left of x = 7.
 */
const lamp = 'M10 5.5h2.5a6.5 6.5 0 0 1 0 13H10c-1.6-4-1.6-9 0-13Z';
/**
 * A person in profile: a head of radius 2.1 around (8, 5.1), then the body and legs, then the line
 * of a backrest. The airbag icons put their cushion to the right of it.
 */
const sitting = 'M8 7.2a2.1 2.1 0 1 0 0-4.2 2.1 2.1 0 0 0 0 4.2ZM7 10l1.5 6h4.8l2.4 4.5M5 9.5l1.8 8.5';
/**
 * Adds a cushion of radius 3.4 around (16, 9.8) and an arm from x = 9 to x = 13. Drawn once, as
 * the driver's and the passenger's airbag share it.
 */
const airbag = drawIcon(`${sitting}M16 13.2a3.4 3.4 0 1 0 0-6.8 3.4 3.4 0 0 0 0 6.8ZM9 11.5h4`);
/**
 * A window frame with three hanging folds along its upper edge and a line across it at y = 14. The
 * front and the rear curtain airbag share it, so only their captions tell them apart.
 */
const curtain = drawIcon(
  'M3 19 6.5 6h11L21 19M6.5 6c1 4.5 3.5 4.5 3.7 0 .3 4.5 3.3 4.5 3.6 0 .2 4.5 2.7 4.5 3.7 0M4.3 14h15.4',
);

/** There is no 15. */
export const highlights: EquipmentItem[] = [
  {
    flag: 'key1',
    caption: '全景天窗',
    icon: drawIcon('M5 20.5 8 9h8l3 11.5H5ZM6.5 14.8h11M12 3v2.5M6.3 4.5l1.3 2M17.7 4.5l-1.3 2'),
  },
  { flag: 'key2', caption: '电动座椅', icon: drawIcon(`${seat}M18 3l-2.5 3.5h4L17 10`) },
  {
    flag: 'key3',
    caption: '座椅加热',
    icon: drawIcon(`${seat}M15 3.5c1.2 1-1.2 2 0 3s-1.2 2 0 3M18.8 3.5c1.2 1-1.2 2 0 3s-1.2 2 0 3`),
  },
  { flag: 'key4', caption: '座椅通风', icon: drawIcon(`${seat}M13.5 6.5h4a1.7 1.7 0 1 0-1.6-2.3M13.5 9.5h6.5`) },
  {
    flag: 'key5',
    caption: '真皮座椅',
    icon: drawIcon('M9 3.5h6v3H9v-3ZM7.5 6.5h9l1.5 8H6l1.5-8ZM4.5 14.5h15v5h-15v-5ZM12 8.5v4M12 16.5v1'),
  },
  { flag: 'key6', caption: '座椅记忆', icon: drawIcon(`${seat}M14.5 9.5v-6l2.7 3.2 2.7-3.2v6`) },
  {
    flag: 'key7',
    caption: '方向盘加热',
    icon: drawIcon(
      'M12 21.5a7 7 0 1 0 0-14 7 7 0 0 0 0 14ZM5.2 13.5h13.6M12 13.5v8M8.5 1.5c1 .8-1 1.6 0 2.5M12 1.5c1 .8-1 1.6 0 2.5M15.5 1.5c1 .8-1 1.6 0 2.5',
    ),
  },
  { flag: 'key8', caption: '多功能方向盘', icon: drawIcon(`${wheel}M3.2 11l6.6.6M20.8 11l-6.6.6M12 14.2V21`) },
  { flag: 'key9', caption: '定速巡航', icon: Gauge },
  {
    flag: 'key10',
    caption: '自适应巡航',
    icon: drawIcon('M6.5 20.5v-4.2l1.7-4h7.6l1.7 4v4.2M6.5 16.3h11M6.5 19.5h11M9 8.5l3-2.5 3 2.5M9 4.5 12 2l3 2.5'),
  },
  {
    flag: 'key11',
    caption: '倒车影像',
    icon: drawIcon('M3 4.5h18v15H3v-15ZM7 19.5l2.7-10M17 19.5l-2.7-10M8.2 15h7.6M9.3 11h5.4'),
  },
  {
    flag: 'key12',
    caption: '360°全景影像',
    icon: drawIcon('M20.5 9A9 9 0 1 0 21 13M21.5 5.5 20.5 9l-3.5-1M10 8h4l.8 2.5V16H9.2v-5.5L10 8ZM9.2 11.5h5.6'),
  },
  {
    flag: 'key13',
    caption: '倒车雷达',
    icon: drawIcon(
      'M5.5 10.5V7L7.5 3h9l2 4v3.5h-13ZM5.5 7h13M8.5 13.5a6.5 6.5 0 0 0 7 0M6.5 16.5a10.5 10.5 0 0 0 11 0M4.5 19.5a14.5 14.5 0 0 0 15 0',
    ),
  },
  { flag: 'key14', caption: '自动泊车', icon: SquareParking },
  {
    flag: 'key16',
    caption: '无钥匙进入',
    icon: drawIcon(
      'M6 9.5h6a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2v-7a2 2 0 0 1 2-2ZM9 13.5h.01M9 17h.01M13.5 6.5a4 4 0 0 1 4 4M13.5 3a7.5 7.5 0 0 1 7.5 7.5',
    ),
  },
  { flag: 'key17', caption: '一键启动', icon: CirclePower },
  { flag: 'key18', caption: '远程启动', icon: SmartphoneNfc },
  {
    flag: 'key19',
    caption: '电动后备箱',
    icon: drawIcon('M3 18.5v-5l3.5-1.5L9.5 8H15v10.5H3ZM15 8l5.5-4M6.5 12H15M19 16.5v-6M16.8 12.5 19 10.3l2.2 2.2'),
  },
  { flag: 'key20', caption: '自动空调', icon: Snowflake },
  { flag: 'key21', caption: '后排出风口', icon: AirVent },
  { flag: 'key22', caption: '空气净化', icon: Leaf },
  { flag: 'key23', caption: 'LED大灯', icon: drawIcon(`${lamp}M6.3 8H2.5M5.8 12H2M6.3 16H2.5`) },
  { flag: 'key24', caption: '自动大灯', icon: drawIcon(`${lamp}M11.3 14.5 13.5 9l2.2 5.5M12 12.8h3M6.3 9H3M6.3 15H3`) },
  {
    flag: 'key25',
    caption: '感应雨刷',
    icon: drawIcon('M3 19.5C5 11 8 8.5 12 8.5s7 2.5 9 11H3ZM11 19.5l5.5-7.5M7 3v2M12 2.5v2M17 3v2'),
  },
  {
    flag: 'key26',
    caption: '后视镜加热',
    icon: drawIcon(
      'M5 4h14a2 2 0 0 1 2 2v5.5a5 5 0 0 1-5 5H8a5 5 0 0 1-5-5V6a2 2 0 0 1 2-2ZM12 16.5v4M9.5 7.2c1.2 1-1.2 2 0 3s-1.2 2 0 3M14.5 7.2c1.2 1-1.2 2 0 3s-1.2 2 0 3',
    ),
  },
  { flag: 'key27', caption: '中控大屏', icon: Monitor },
  { flag: 'key28', caption: '导航系统', icon: Navigation2 },
  { flag: 'key29', caption: '车载蓝牙', icon: Bluetooth },
  { flag: 'key30', caption: '手机互联', icon: MonitorSmartphone },
  { flag: 'key31', caption: '无线充电', icon: SmartphoneCharging },
  { flag: 'key32', caption: '抬头显示', icon: drawIcon('M3 20.5 6 4h12l3 16.5M9 9.5v4.5M15 14V9.5h-3V14h3ZM8 17.5h8') },
  { flag: 'key33', caption: '氛围灯', icon: Lightbulb },
];

/**
 * The flags run from `save1` to `save11`. An item may be moved freely, as `itemsOf` goes by the
 * flag and keeps the order written here. The last one alone, in either list, sets `isAlone`.
 */
export const safetyItems: EquipmentItem[] = [
  { flag: 'save1', caption: '主驾驶座安全气囊', icon: airbag },
  { flag: 'save2', caption: '副驾驶座安全气囊', icon: airbag },
  {
    flag: 'save3',
    caption: '前排侧气囊',
    icon: drawIcon(`${sitting}M18 5c1.8 1 2.8 3.3 2.8 6S19.8 16 18 17c-1.5-1.5-2.2-3.6-2.2-6S16.5 6.5 18 5Z`),
  },
  { flag: 'save4', caption: '前排头部气囊（气帘）', icon: curtain },
  { flag: 'save5', caption: '后排头部气囊（气帘）', icon: curtain },
  {
    flag: 'save6',
    caption: '胎压监测',
    icon: drawIcon(
      'M6 3.5c-2.5 4-2.5 8.5.5 13h11c3-4.5 3-9 .5-13M7 16.5v4M10.3 16.5v4M13.7 16.5v4M17 16.5v4M12 5v5M12 13h.01',
    ),
  },
  {
    flag: 'save7',
    caption: 'ABS防抱死',
    icon: drawIcon(
      'M12 18a6 6 0 1 0 0-12 6 6 0 0 0 0 12ZM12 14a2 2 0 1 0 0-4 2 2 0 0 0 0 4ZM4.5 5.5a10 10 0 0 0 0 13M19.5 5.5a10 10 0 0 1 0 13',
    ),
  },
  {
    flag: 'save8',
    caption: '车身稳定控制',
    icon: drawIcon(
      'M6.5 12.5V8.3L8.2 4h7.6l1.7 4.3v4.2h-11ZM6.5 8.3h11M8.5 15.5c1.8 1.5-1.8 3 0 5M15.5 15.5c1.8 1.5-1.8 3 0 5',
    ),
  },
  {
    flag: 'save9',
    caption: '车道偏离预警',
    icon: drawIcon('M2.5 20 7 4M21.5 20 17 4M12 4v2.5M9 19v-5l1.2-3h3.6l1.2 3v5H9ZM9 14.5h6'),
  },
  {
    flag: 'save10',
    caption: '主动刹车',
    icon: drawIcon('M2.5 17v-4l3-1L8 8.5h4L14.5 12v5h-12ZM5.5 12h9M18 7v6M18 16.5h.01M20.8 5a12.5 12.5 0 0 1 0 14'),
  },
  {
    flag: 'save11',
    caption: '儿童座椅接口（ISOFIX）',
    isAlone: true,
    icon: drawIcon(
      'M12 8a2.5 2.5 0 1 0 0-5 2.5 2.5 0 0 0 0 5ZM5.5 8v6a6.5 6.5 0 0 0 13 0V8M9 11.5h6M12 8.5V15M9.5 20.2v1.3M14.5 20.2v1.3',
    ),
  },
];

/** What of a list the car has. A flag counts however the backend writes "yes". */
export const itemsOf = (items: EquipmentItem[], config?: Record<string, unknown> | null): EquipmentItem[] =>
  items.filter(({ flag }) => config?.[flag]);
