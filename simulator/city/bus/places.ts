/** A point on the city's plan, in metres east and north of the centre. */
export interface Point {
  x: number;
  y: number;
}

/** A place where buses stop; each street side has a platform of its own. */
export interface MapPlace extends Point {
  number: number;
  name: string;
}

/** The middle of the city: the stop at 人民广场. */
export const centre = { longitude: 119.65, latitude: 29.08 };

/**
 * The streets from north to south, then what lies between and beyond them. Behind each place stand its
 * hundred metres east and north of the centre. The river flows between 江滨路 and 滨江南路.
 */
const streets = {
  北山路:
    '云岫山南门 -43 24, 茶博园 -35 23, 北山公园 -28 21, 林业学校 -20 21, 北山路口 -13 21, 铁路新村 -6 21, ' +
    '北苑小区 0 21, 花卉市场 7 21, 迎宾路北口 14 20, 东岭新村 21 20, 东岭公园 28 19',
  站前路:
    '泓岭大学北门 -42 11, 学林路口 -35 11, 公交西站 -28 11, 工农路口 -20 11, 解放路北口 -13 11, 站前菜场 -6 11, ' +
    '火车站 0 12, 火车站东广场 2.5 12.5, 客运中心 7 11, 迎宾路口 14 11, 邮电新村 21 11, 环城东路口 28 10',
  人民路:
    '泓岭大学 -42 1, 西苑新村 -35 1, 西门 -28 0, 西门菜场 -20 0, 人民医院 -13 0, 第一中学 -6 0, 人民广场 0 0, ' +
    '工人文化宫 7 0, 市图书馆 14 0, 东门 21 -1, 东湖公园 28 -1, 东湖花园 36 -1, 软件园 43 -1',
  胜利街:
    '师范学院 -41 -8, 文昌阁 -34 -8, 西市街 -28 -9, 染坊巷 -20 -9, 城隍庙 -13 -9, 钟楼 -6 -9, 百货大楼 0 -9, ' +
    '实验小学 7 -9, 胜利街口 14 -10, 纺织厂 21 -10, 东市街 28 -10, 电子市场 36 -10, 高新路口 43 -10',
  江滨路:
    '老渡口 -41 -15, 水厂路口 -34 -16, 西关桥北 -28 -16, 江滨西路口 -20 -17, 通济桥北 -13 -17, 江滨公园 -6 -17, ' +
    '中山桥北 0 -17, 水文站 7 -17, 江滨花园 14 -18, 造船厂 21 -18, 东关桥北 28 -18, 湿地公园 35 -19, 白鹭湾 42 -20',
  滨江南路:
    '西关桥南 -28 -24, 江南中学 -20 -25, 通济桥南 -13 -25, 大剧院 -6 -25, 中山桥南 0 -25, 江南菜场 7 -26, ' +
    '滨江花园 14 -26, 东关桥南 28 -27',
  世纪大道:
    '农科院 -42 -34, 奥体路口 -35 -35, 体育中心 -28 -35, 体育馆路口 -20 -35, 政务服务中心 -13 -35, 世纪广场 -6 -35, ' +
    '市政府 0 -35, 电视台 7 -35, 会展中心 14 -36, 金桂花园 21 -36, 中心医院(新院) 28 -36, 安居路口 35 -37, 汽车城 43 -37',
  环城南路:
    '职业技术学院 -28 -47, 学子路口 -20 -47, 南苑小区 -13 -47, 南站西路口 -6 -47, 高铁南站 0 -49, 物流园路口 7 -48, ' +
    '建材市场 14 -47, 南环路口 21 -47, 工业园区 28 -47, 创业路口 35 -48, 开发区管委会 43 -48',
  环城西路: '桃花坞 -28 -41',
  解放路: '解放路中 -13 5, 政法路口 -13 -30',
  中山路: '中山路北口 0 6, 金桂路口 0 -30, 中山南路口 0 -42',
  迎宾大道: '迎宾路中 14 5',
  环城东路: '东环路口 28 5, 南环东路口 28 -41',
  云岫山: '半山亭 -46 31, 云岫山缆车站 -49 38',
  莲塘公路: '莲塘村 50 -18, 莲塘小学 57 -15, 古窑址 64 -16',
  大学城: '泓岭大学图书馆体育馆东侧 -50 9, 青澜师范大学附属实验学校 -50 2',
  高新区: '高新技术产业开发区管委会 50 -2, 集成电路产业园人才公寓南门 57 -4',
};

export const places: MapPlace[] = Object.values(streets)
  .flatMap((street) => street.split(', '))
  .map((text, index) => {
    const [name = '', x, y] = text.split(' ');
    return { number: 101 + index, name, x: Number(x) * 100, y: Number(y) * 100 };
  });

const placesByName = new Map(places.map((place) => [place.name, place]));

export function placeNamed(name: string): MapPlace {
  const place = placesByName.get(name);
  if (!place) throw new Error(`No street has a station named ${name}`);
  return place;
}

export const metresBetween = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

const metresNorth = 111_320;
const metresEast = metresNorth * Math.cos((centre.latitude * Math.PI) / 180);

const sixDecimals = (degrees: number) => Number(degrees.toFixed(6));

export const positionOf = ({ x, y }: Point) => ({
  LONGITUDE: sixDecimals(centre.longitude + x / metresEast),
  LATITUDE: sixDecimals(centre.latitude + y / metresNorth),
});

/** The point at a position as calls carry it; undefined for none, which some phones send as zeros. */
export function pointAt(longitude: string, latitude: string): Point | undefined {
  const [east, north] = [Number(longitude), Number(latitude)];
  if (!east || !north) return undefined;
  return { x: (east - centre.longitude) * metresEast, y: (north - centre.latitude) * metresNorth };
}
