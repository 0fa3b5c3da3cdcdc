/** Each category with what its pictures show, its children, and the trade in its stores' names. */
export const trades = [
  { name: '车载电器', goods: 'dashcam', children: ['记录仪', '充电器'], trade: '车载电器' },
  { name: '维修配件', goods: 'brake', children: ['刹车', '滤清器', '雨刷'], trade: '汽配行' },
  { name: '轮胎轮毂', goods: 'tyre', children: ['轮胎', '轮毂'], trade: '轮胎' },
  { name: '油品养护', goods: 'oil', children: ['机油', '防冻液'], trade: '润滑油' },
  { name: '内饰用品', goods: 'mat', children: ['脚垫', '座垫', '头枕'], trade: '车饰' },
  { name: '美容清洁', goods: 'wax', children: ['车蜡', '玻璃水'], trade: '汽车美容' },
  { name: '车灯照明', goods: 'bulb', children: ['大灯', '雾灯'], trade: '车灯' },
  { name: '电瓶电源', goods: 'battery', children: ['电瓶', '应急电源'], trade: '电瓶' },
  { name: '自驾装备', goods: 'pump', children: ['充气泵', '拖车绳'], trade: '自驾装备' },
];

const colors = ['red', 'blue', 'gold', 'green', 'brown', 'grey', 'black'];

/** The trades in turn, and the colours too. */
export const tradePicture = (place: number) =>
  `goods/${trades[place % trades.length].goods}-${colors[place % colors.length]}-2.svg`;
