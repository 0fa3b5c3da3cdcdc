/*
 * Holds the fixed texts, prices and pictures that the service centre shows. The screen spreads the
 * elements into the card components, which take their prop types from these arrays, so the field
 * names here are the props there.
 */
import Banknote from 'lucide-react-native/icons/banknote';
import Car from 'lucide-react-native/icons/car';
import List from 'lucide-react-native/icons/list';
import Shield from 'lucide-react-native/icons/shield';
import SprayCan from 'lucide-react-native/icons/spray-can';
import Wrench from 'lucide-react-native/icons/wrench';
import { drawIcon } from '../../runtime/looks/drawIcon';

/**
 * These drawn icons stand in the same list as the Lucide ones, so they have to take the same
 * `size`, `color` and `strokeWidth` from `ServiceEntry`.
 */
const CarBattery = drawIcon('M3 8h18v11H3ZM6 8V5h3v3M15 8V5h3v3M6 13.5h4M14 13.5h4M16 11.5v4');
const CarCrash = drawIcon('M2 20v-6l2.2-5h9.6l2.2 5v6M2 14h14M2 18.5h14M15.5 5.5l.5-3M18.5 7.5l3-2.5M19.5 11.5h3');
const OilCan = drawIcon('M6 10h7l2 2 7-3-7 9H6ZM6 11 2 9.5V13l4 1.5M9.5 10V7M7 7h5M21.5 14v1.5');

/**
 * The same picture for three slides; `<string>` keeps the elements from being typed as `any`.
 */
export const banners = Array<string>(3).fill('centre/banner.svg');

export const services = [
  { label: '维修保养', icon: Wrench },
  { label: '汽车配件', icon: CarBattery },
  { label: '车险服务', icon: CarCrash },
  { label: '汽车贷款', icon: Banknote },
  { label: '美容养护', icon: SprayCan },
  { label: '快修服务', icon: OilCan },
  { label: '年检代办', icon: Car },
  { label: '全部服务', icon: List },
];

/**
 * `amount` has no currency sign, because `DealCard` draws it separately.
 */
export const deals = [
  { title: '全车养护套餐', contents: '机油+机滤+工时费', amount: '299', picture: 'goods/oil-gold-2.svg' },
  { title: '轮胎更换服务', contents: '含工时费+四轮定位', amount: '499', picture: 'goods/tyre-blue-2.svg' },
  { title: '车身美容护理', contents: '打蜡+内饰清洁', amount: '399', picture: 'goods/wax-green-2.svg' },
];

export const financeOffers = [
  { title: '车贷服务', subtitle: '低息贷款 快速审批', tag: '年利率低至3.8%', icon: Banknote },
  { title: '车险服务', subtitle: '多家保险 价格透明', tag: '首年最高减免15%', icon: Shield },
];

/**
 * These prices bring their sign along, since `PricePair` prints them unchanged.
 */
export const parts = [
  { name: '岩驰刹车片', price: '¥299', former: '¥399', picture: 'goods/brake-red.svg' },
  { name: '澜润机油', price: '¥399', former: '¥499', picture: 'goods/oil-blue.svg' },
  { name: '踏岭轮胎', price: '¥599', former: '¥799', picture: 'goods/tyre-gold.svg' },
  { name: '空调滤芯', price: '¥99', former: '¥159', picture: 'goods/filter-green.svg' },
];
