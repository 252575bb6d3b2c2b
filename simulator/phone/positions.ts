import { placeNamed, positionOf } from '../city/bus/places';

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

/** A station of the city: the phone and the buses share one map. */
function position(name: string, aname: string, add: string): MyPosition {
  const { LONGITUDE, LATITUDE } = positionOf(placeNamed(name));
  return {
    longitude: LONGITUDE,
    latitude: LATITUDE,
    pname: '青澜省',
    cname: '泓岭市',
    aname,
    acode: '980100',
    poi: name,
    add,
  };
}

/** Known places of the city, the centre first. */
export const positions: MyPosition[] = [
  position('人民广场', '云台区', '云台区人民路1号'),
  position('火车站', '云台区', '云台区站前路8号'),
  position('东湖公园', '临江区', '临江区人民路66号'),
  position('泓岭大学', '松湖区', '松湖区人民路100号'),
];
