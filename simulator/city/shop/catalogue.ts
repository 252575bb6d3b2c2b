import type { Drawing } from '../picture';

interface GoodsOptions {
  /** What it cost before, in fen. */
  was?: number;
  /** Properties with their values, and what each value adds to the price, in fen. */
  choices?: Record<string, Record<string, number>>;
  /** Pieces of each specification. */
  stock?: number;
  /** The value that is sold out. */
  soldOut?: string;
  /** How many one user may buy. */
  quota?: number;
  isWithdrawn?: boolean;
  brand?: string;
  facts?: Record<string, string>;
}

/** Name, description, drawing, price in fen. What stands before a blank in the name is enough for a picture. */
export type GoodsRow = [string, string, Drawing, number, GoodsOptions?];

export interface StoreRow {
  id: string;
  name: string;
  drawing: Drawing;
  /** Only in the staff shop, where a staff card can pay. */
  isForStaff?: boolean;
  /** Its goods are fetched there. */
  isOffline?: boolean;
  goods: Record<string, GoodsRow[]>;
}

const SIZES = { M: 0, L: 0, XL: 0, XXL: 5_00 };

/** Every store of the city's shop, with its goods by category. */
export const catalogue: StoreRow[] = [
  {
    id: '3001',
    name: '湖畔生活馆',
    drawing: 'Armchair',
    goods: {
      厨房: [
        [
          '保温杯 316不锈钢真空',
          '早上的热茶，下班还是热的',
          'CupSoda',
          59_00,
          {
            was: 89_00,
            choices: {
              颜色: { 米白: 0, 湖蓝: 0, 松绿: 0 },
              容量: { '350毫升': 0, '500毫升': 10_00 },
            },
            soldOut: '松绿',
            brand: '湖畔',
            facts: { 材质: '316不锈钢', 保温: '12小时', 产地: '泓岭' },
          },
        ],
        ['砂锅 耐热陶瓷', '小火慢炖，一人食也讲究', 'CookingPot', 79_90, { was: 99_00, stock: 6 }],
        ['竹筷 十双装', '无漆无蜡', 'Utensils', 19_90],
        ['围裙 防水棉麻', '挂脖可调', 'Shirt', 35_00, { choices: { 颜色: { 亚麻: 0, 海军蓝: 0 } } }],
      ],
      居家: [
        ['台灯 可调光护眼', '三档亮度，看书不累', 'LampDesk', 128_00, { was: 168_00, quota: 2 }],
        ['靠枕 记忆棉', '久坐不腰酸', 'Sofa', 45_00, { choices: { 颜色: { 浅灰: 0, 姜黄: 0 } } }],
        ['绿萝 水培小盆', '懒人也养得活', 'Sprout', 12_80, { stock: 40 }],
        ['香薰蜡烛 雨后', '停产前最后一批', 'Flower2', 39_00, { stock: 0 }],
        ['电热毯 旧款', '已停售', 'BedDouble', 99_00, { isWithdrawn: true }],
      ],
    },
  },
  {
    id: '3002',
    name: '云岫山货铺',
    drawing: 'Mountain',
    goods: {
      山货: [
        [
          '绿茶 明前手采',
          '云岫山北坡，每年只有二十天',
          'Leaf',
          88_00,
          { choices: { 规格: { '50克': 0, '125克': 97_00, '250克礼盒': 230_00 } }, quota: 5 },
        ],
        ['土蜂蜜 百花', '农户自养，结晶属正常', 'Droplet', 46_50, { was: 52_00 }],
        ['山核桃 手剥', '壳薄一捏就开', 'Nut', 32_00, { choices: { 口味: { 原味: 0, 椒盐: 0 } } }],
        ['香菇 高山花菇', '泡发后有浓香', 'Soup', 29_90],
      ],
      鲜果: [
        ['脐橙 五斤装', '坏果包赔', 'Citrus', 25_80, { was: 32_00, stock: 120 }],
        ['葡萄 巨峰', '当天采摘，次日送到', 'Grape', 36_00, { stock: 3 }],
        ['樱桃 头茬', '明年五月再见', 'Cherry', 68_00, { stock: 0 }],
      ],
    },
  },
  {
    id: '3003',
    name: '泓岭公交文创',
    drawing: 'BusFront',
    goods: {
      纪念: [
        [
          '泓岭公交七十周年典藏版1路无轨电车合金回力模型车附编号证书',
          '限量七百辆，每人限购一辆',
          'BusFront',
          199_00,
          {
            choices: {
              涂装: { '1956年通车首日蓝白涂装': 0 },
              底座: { '胡桃木底座（可刻字）': 0 },
              包装: { 硬纸礼盒加防尘罩: 0 },
            },
            quota: 1,
            stock: 17,
            brand: '泓岭公交',
          },
        ],
        ['站牌冰箱贴 八枚', '你家门口那一站也在里面', 'Magnet', 28_00],
        ['线路图丝巾', '全城线路都在上面', 'Map', 69_00, { choices: { 颜色: { 晨雾: 0, 晚霞: 0 } } }],
        ['明信片 老站台', '一套十二张', 'Mail', 15_00],
        ['拼图 一千片', '末班车的夜景', 'Puzzle', 58_00, { was: 78_00 }],
      ],
      出行: [
        ['卡套 挂绳', '刷卡不用掏包', 'Wallet', 9_90, { choices: { 颜色: { 蓝: 0, 红: 0, 黄: 0 } } }],
        ['晴雨伞 三折', '比手机还轻', 'Umbrella', 49_00, { was: 59_00 }],
        ['T恤 1路车', '纯棉，不起球', 'Shirt', 79_00, { choices: { 尺码: SIZES, 颜色: { 白: 0, 藏青: 0 } } }],
      ],
    },
  },
  {
    id: '3004',
    name: '行者户外',
    drawing: 'Tent',
    goods: {
      装备: [
        ['双肩包 通勤防泼水', '电脑、雨伞、饭盒都有地方', 'Backpack', 159_00, { was: 219_00 }],
        ['头灯 充电式', '夜骑夜跑', 'Flashlight', 65_00],
        ['骑行手套', '半指透气', 'Hand', 38_00, { choices: { 尺码: SIZES } }],
        ['帐篷 双人', '三分钟搭好', 'Tent', 299_00, { stock: 4 }],
      ],
    },
  },
  {
    id: '3005',
    name: '客运中心咖啡屋',
    drawing: 'Coffee',
    isOffline: true,
    goods: {
      饮品: [
        ['拿铁 热', '候车厅二楼，凭码自取', 'Coffee', 18_00, { was: 24_00 }],
        [
          '柠檬茶 现切香水柠檬配云岫山茉莉绿茶底，夏日限定清爽加量装',
          '少糖也好喝',
          'GlassWater',
          12_00,
          { choices: { 温度: { 少冰: 0 }, 甜度: { 三分糖: 0 }, 杯型: { 大杯带走: 0 } } },
        ],
      ],
      点心: [
        ['可颂', '每天七点出炉', 'Croissant', 9_00, { quota: 4 }],
        ['蛋糕 栗子', '需提前一天', 'CakeSlice', 26_00],
      ],
    },
  },
  {
    id: '3101',
    name: '员工福利社',
    drawing: 'Gift',
    isForStaff: true,
    goods: {
      粮油: [
        ['大米 东湖新米十斤', '员工价，每月限两袋', 'Wheat', 39_00, { was: 56_00, quota: 2 }],
        ['鸡蛋 三十枚', '当周生产', 'Egg', 26_50, { was: 33_00 }],
        ['牛奶 十二盒', '早班司机的早餐', 'Milk', 42_00, { was: 58_00 }],
      ],
      日用: [
        ['毛巾 三条装', '纯棉加厚', 'Bath', 19_90, { was: 29_90 }],
        ['茶杯 司机专用', '防漏，放得进杯架', 'CupSoda', 25_00, { choices: { 颜色: { 蓝: 0, 灰: 0 } } }],
      ],
    },
  },
  {
    id: '3102',
    name: '职工之家',
    drawing: 'Dumbbell',
    isForStaff: true,
    goods: {
      工装: [
        ['工装外套 春秋', '反光条，夜班安全', 'Shirt', 120_00, { choices: { 尺码: SIZES } }],
        ['防滑鞋', '久站不累', 'Footprints', 98_00, { choices: { 尺码: { '40': 0, '41': 0, '42': 0 } } }],
      ],
    },
  },
  { id: '3103', name: '暖心驿站', drawing: 'Heater', isForStaff: true, goods: {} },
];
