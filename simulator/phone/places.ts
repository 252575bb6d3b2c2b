/** Where the phone is, as the location service tells it. */
export interface MyPosition {
  longitude: number;
  latitude: number;
  pname: string;
  cname: string;
  aname: string;
  acode: string;
  poi: string;
  add: string;
}

const place = (longitude: number, latitude: number, aname: string, poi: string, add: string): MyPosition => ({
  longitude,
  latitude,
  pname: '青澜省',
  cname: '泓岭市',
  aname,
  acode: '980100',
  poi,
  add,
});

/** Known places of the city, the centre first. */
export const places: MyPosition[] = [
  place(118.315, 29.715, '云台区', '泓岭广场', '云台区人民路1号'),
  place(118.342, 29.708, '临江区', '泓岭火车站', '临江区站前大道8号'),
  place(118.298, 29.731, '松湖区', '松湖公园', '松湖区环湖路66号'),
  place(118.327, 29.742, '云台区', '泓岭大学', '云台区学府路100号'),
];

/** A point of the map, told by the nearest known place. */
export function positionAt(longitude: number, latitude: number): MyPosition {
  const distance = (to: MyPosition) => Math.hypot(to.longitude - longitude, to.latitude - latitude);
  const nearest = places.reduce((best, each) => (distance(each) < distance(best) ? each : best));
  return { ...nearest, longitude, latitude };
}
