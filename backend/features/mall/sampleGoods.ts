/** One line of goods: its kind of drawing, where it is filed, and its products. */
export interface SampleLine {
  /**
   * Lower-case letters alone in every entry below. The picture search takes the letters after
   * "goods/" in a key as its subject, so `oil` and `oilfilter` count as two subjects, while a
   * hyphen or digit would cut a kind short.
   */
  kind: string;
  /** First and second level, in the mall and in its store. */
  category: [string, string];
  /**
   * The entries for `washer` and `wiper` leave it out and have no `shelf` either. The compiler
   * doesn't tie the two fields together, so keeping them paired is up to whoever adds an entry.
   */
  store?: 'accessories' | 'parts';
  /**
   * The store sorts in its own way: brakes are under 轮胎刹车 in the mall but under 底盘件 in the store.
   * An entry's `shelf` therefore can't be derived from its `category`.
   */
  shelf?: [string, string];
  /**
   * Shared by all products of the line, so it may only claim what holds for each of them.
   */
  summary: string;
  /** Offered by colour, with a picture each. */
  colors?: string[];
  /** A further property; each value costs `step` yuan more than the one before. */
  sizes?: { name: string; values: string[]; step: number };
  /**
   * The amount is in yuan, whereas the product table keeps whole fen: 15.9 here is 1590 there.
   * Multiplying 19.9 by 100 lands just below 1990 in floating point, so a conversion has to round.
   * Where the line has `colors`, the product's own colour is one of them.
   */
  products: [name: string, color: string, yuan: number][];
}

/**
 * Every colour in a `colors` list below has its name here; the compiler doesn't check that, as the
 * keys are plain strings. `green` has none, since it occurs only on products of lines without
 * `colors`.
 */
export const colorNames: Record<string, string> = {
  black: '曜石黑',
  brown: '摩卡棕',
  red: '酒红',
  grey: '岩灰',
  blue: '湖蓝',
  gold: '沙金',
};

/**
 * A constant because the floor mats below use it too: code that looks for this product by name
 * keeps finding it after a rename.
 */
export const sampleProductName = '雪域 全包围皮革脚垫 专车定制';

/**
 * Two lines may share a category and a shelf, as `oilfilter` and `filter` do, so a category's name
 * doesn't identify a line. Sizes run from the cheapest up, because `step` is added along the list:
 * counted from 268 yuan, a step of 80 gives 268, 348 and 428. A step of 0, as for the bulbs, means
 * one price for all. The floor mats alone have both colours and sizes, three by two, which makes
 * six combinations.
 */
export const sampleLines: SampleLine[] = [
  {
    kind: 'oil',
    category: ['养护油品', '机油'],
    store: 'parts',
    shelf: ['保养件', '机油'],
    summary: '低温启动快，适合高海拔与早晚温差大的地区',
    sizes: { name: '容量', values: ['4L', '4L+1L', '4L 两桶'], step: 80 },
    products: [
      ['峰驰 全合成机油 5W-30 SP 级', 'gold', 268],
      ['峰驰 高原版全合成机油 5W-30', 'red', 328],
      ['澜途 长效全合成机油 5W-30', 'blue', 298],
      ['澜途 混动专用机油 5W-30', 'green', 318],
      ['岩羊 涡轮增压专用机油 5W-30', 'grey', 358],
    ],
  },
  {
    kind: 'oilfilter',
    category: ['养护油品', '滤清器'],
    store: 'parts',
    shelf: ['保养件', '滤清器'],
    summary: '带止回阀，冷车启动不缺油',
    products: [
      ['格桑 机油滤清器 标准型', 'blue', 29],
      ['格桑 机油滤清器 长效型', 'gold', 45],
      ['岩羊 机油滤清器 越野加强型', 'black', 58],
      ['峰驰 机油滤清器 两只装', 'red', 52],
    ],
  },
  {
    kind: 'filter',
    category: ['养护油品', '滤清器'],
    store: 'parts',
    shelf: ['保养件', '滤清器'],
    summary: '多层滤材，挡住沙尘与花粉',
    products: [
      ['清岚 活性炭空调滤芯', 'black', 59],
      ['清岚 抗菌空调滤芯', 'green', 99],
      ['清岚 高效除尘空调滤芯', 'blue', 79],
      ['格桑 发动机空气滤芯', 'red', 49],
    ],
  },
  {
    kind: 'plug',
    category: ['养护油品', '火花塞'],
    store: 'parts',
    shelf: ['保养件', '火花塞'],
    summary: '点火稳定，八万公里一换',
    products: [
      ['星燧 双铱金火花塞 四支装', 'blue', 236],
      ['星燧 铂金火花塞 四支装', 'red', 156],
    ],
  },
  {
    kind: 'washer',
    category: ['养护油品', '玻璃水'],
    summary: '去油膜、去虫胶，不伤雨刷',
    products: [
      ['冰川 防冻玻璃水 -25℃ 2L', 'blue', 15.9],
      ['冰川 去油膜玻璃水 2L', 'green', 12.9],
      ['冰川 极寒玻璃水 -40℃ 2L', 'red', 19.9],
    ],
  },
  {
    kind: 'tyre',
    category: ['轮胎刹车', '轮胎'],
    store: 'parts',
    shelf: ['底盘件', '轮胎'],
    summary: '湿地刹车距离短，到店免费安装',
    sizes: { name: '规格', values: ['205/55 R16', '215/55 R17', '225/60 R18'], step: 90 },
    products: [
      ['岩羊 静音舒适轮胎', 'grey', 399],
      ['岩羊 全地形越野轮胎', 'gold', 699],
      ['岩羊 雪地冬季轮胎', 'blue', 599],
    ],
  },
  {
    kind: 'brake',
    category: ['轮胎刹车', '刹车'],
    store: 'parts',
    shelf: ['底盘件', '刹车'],
    summary: '耐高温，长下坡不衰减',
    sizes: { name: '位置', values: ['后轮', '前轮'], step: 40 },
    products: [
      ['磐石 陶瓷刹车片 四片装', 'red', 259],
      ['磐石 打孔刹车盘片套装', 'gold', 880],
    ],
  },
  {
    kind: 'battery',
    category: ['维修配件', '蓄电池'],
    store: 'parts',
    shelf: ['电器件', '蓄电池'],
    summary: '两年质保，市区上门更换',
    products: [
      ['恒光 免维护蓄电池 60Ah', 'blue', 429],
      ['恒光 启停蓄电池 70Ah', 'green', 859],
    ],
  },
  {
    kind: 'bulb',
    category: ['维修配件', '车灯'],
    store: 'parts',
    shelf: ['电器件', '车灯'],
    summary: '原位替换，切线清晰不晃眼',
    sizes: { name: '接口', values: ['H7', 'H4', 'H11'], step: 0 },
    products: [
      ['恒光 LED 大灯灯泡 一对装', 'red', 199],
      ['恒光 LED 雾灯灯泡 一对装', 'gold', 139],
    ],
  },
  {
    kind: 'wiper',
    category: ['维修配件', '雨刷'],
    summary: '镀膜胶条，安静不跳刮',
    products: [
      ['清岚 无骨静音雨刷 一对装', 'blue', 49],
      ['清岚 冬季防冻雨刷 一对装', 'red', 79],
    ],
  },
  {
    kind: 'wax',
    category: ['美容清洁', '车蜡'],
    store: 'accessories',
    shelf: ['清洁养护', '车蜡'],
    summary: '抗紫外线，一次打蜡亮三个月',
    products: [
      ['雪域 棕榈镀膜蜡 附海绵', 'blue', 69],
      ['雪域 深色车专用镀膜蜡', 'black', 89],
    ],
  },
  {
    kind: 'pump',
    category: ['车载电器', '充气泵'],
    store: 'accessories',
    shelf: ['车载电器', '应急'],
    summary: '预设胎压，充满自停',
    products: [
      ['雪域 无线数显充气泵', 'black', 169],
      ['雪域 双缸快充充气泵', 'gold', 259],
    ],
  },
  {
    kind: 'charger',
    category: ['车载电器', '车载充电'],
    store: 'accessories',
    shelf: ['车载电器', '充电'],
    summary: '双口同时快充，金属机身',
    colors: ['grey', 'black', 'blue'],
    products: [['雪域 66W 双口车载快充', 'grey', 59]],
  },
  {
    kind: 'dashcam',
    category: ['车载电器', '记录仪'],
    store: 'accessories',
    shelf: ['车载电器', '记录仪'],
    summary: '夜里也看得清车牌，停车可监控',
    sizes: { name: '存储卡', values: ['32G', '64G', '128G'], step: 30 },
    products: [
      ['鹰目 4K 星光夜视行车记录仪', 'black', 399],
      ['鹰目 4K 前后双录行车记录仪', 'blue', 569],
    ],
  },
  {
    kind: 'pillow',
    category: ['内饰用品', '头枕腰靠'],
    store: 'accessories',
    shelf: ['舒适内饰', '头枕'],
    summary: '慢回弹记忆棉，外套可拆洗',
    colors: ['grey', 'brown', 'red'],
    products: [['雪域 记忆棉护颈头枕', 'grey', 79]],
  },
  {
    kind: 'mat',
    category: ['内饰用品', '脚垫'],
    store: 'accessories',
    shelf: ['舒适内饰', '脚垫'],
    summary: '按车型裁剪，防水无异味，不卡踏板',
    colors: ['brown', 'black', 'red'],
    sizes: { name: '座位', values: ['五座', '七座'], step: 100 },
    products: [
      ['雪域 加厚耐磨脚垫 四季通用', 'black', 198],
      [sampleProductName, 'brown', 328],
    ],
  },
];
