import type { Wheels } from './questions/WheelPicker';

interface Region {
  code: string;
  name: string;
  parts: Region[];
}

/** Codes grow by two digits a level: province, city, district. */
const region = (code: string, name: string, ...parts: Region[]): Region => ({ code, name, parts });

const provinces = [
  region(
    '980000',
    '青澜省',
    region(
      '980100',
      '泓岭市',
      region('980102', '云台区'),
      region('980103', '临江区'),
      region('980104', '松湖区'),
      region('980121', '雁溪县'),
    ),
    region('980200', '白浦市', region('980202', '港城区'), region('980203', '南沙湾区')),
    region('980300', '梧山市', region('980302', '古城区'), region('980321', '茶坪县')),
  ),
  region(
    '990000',
    '南屏省',
    region('990100', '照川市', region('990102', '东湖区'), region('990103', '西陵区')),
    region('990200', '竹沅市', region('990202', '沅北区'), region('990221', '石桥县')),
  ),
];

/** Province, city and district of a code; what the code does not name is the first of its kind. */
export function regionsOf(code = ''): [Region, Region, Region] {
  const find = (regions: Region[], digits: number) =>
    regions.find((each) => each.code.slice(0, digits) === code.slice(0, digits)) ?? regions[0]!;
  const province = find(provinces, 2);
  const city = find(province.parts, 4);
  return [province, city, find(city.parts, 6)];
}

/** Wheels for province, city and district. When one turns, those behind it start at their first. */
export function regionWheels([province, city, district]: string[]): Wheels {
  const isTurned = (inner = '', outer = '', digits: number) =>
    inner.slice(0, digits) !== outer.slice(0, digits);
  const code = isTurned(city, province, 2) ? province : isTurned(district, city, 4) ? city : district;
  const regions = regionsOf(code);
  const columns = [provinces, regions[0].parts, regions[1].parts];
  return {
    columns: columns.map((column) => column.map(({ code, name }) => ({ value: code, label: name }))),
    chosen: regions.map(({ code }) => code),
  };
}
