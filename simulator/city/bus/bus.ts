/*
 * Answers the calls about lines, live buses, stations, route plans, line feedback and the WeChat
 * pages. Each handler turns the ids or coordinates of the call into a course, a place or a point,
 * and leaves the building of larger replies to the neighbouring modules, handing them the city's
 * current time. An unknown line is refused, whereas an unknown station or position leads to an
 * empty list or to the first stop.
 */
import { createHash, randomUUID } from 'node:crypto';
import {
  addLineFeedback,
  busesFromPosition,
  busesFromStation,
  lineFeedbackTypes,
  linesOfStation,
  nearbyStations,
  PlanOrder,
  planRoute,
  queryLine,
  searchBus,
  wechatPageConfig,
  wechatPageLogin,
} from '../../../contract/bus';
import { answer, answerUser, type CityPart, Refusal } from '../answer';
import { listBody } from '../pageOf';
import { wang } from '../Residents';
import { nearestStop } from './courses';
import { courseAsked, lineReply, liveBody } from './lineReplies';
import { places, pointAt } from './places';
import { routePlans } from './routeReply';
import { search } from './search';
import { stationLines, stationsAround } from './stationReplies';

const feedbackTypes = [
  '站点位置有误',
  '站点名称有误',
  '线路走向有误',
  '首末班时间有误',
  '票价有误',
  '其他问题',
].map((TYPE, index) => ({ TYPE_ID: String(index + 1), TYPE }));

/** The place that a station id belongs to: its last digit only tells the side of the street. */
const placeWithStation = (id: string) => places.find(({ number }) => number === Math.floor(Number(id) / 10));

/** Lines and their buses, stations, ways through the city, and what the bus pages need in WeChat. */
export const bus: CityPart = (city) => {
  // Lives as long as this instance of the part, so a code stays spent across calls.
  const usedCodes = new Set<string>();

  return [
    answer(searchBus, (asked) => search(asked.IMPORT, asked)),

    answer(queryLine, ({ SUB_ROUTEID, BUS_DIRECTION }) => lineReply(SUB_ROUTEID, BUS_DIRECTION, city.now())),
    answer(busesFromStation, ({ SUBROUTE_ID, SAME_ID, TYPE }) => {
      const course = courseAsked(SUBROUTE_ID, TYPE);
      // Gives -1 when the id is of a platform that this direction does not use, such as the one
      // across the street.
      const own = course.stops.findIndex(({ stationId }) => stationId === String(SAME_ID));
      const place = placeWithStation(SAME_ID);
      // A stop of the course itself wins, then the stop nearest to the place of the id; an id that
      // fits no place falls back to the first stop.
      return liveBody(course, own >= 0 || !place ? Math.max(own, 0) : nearestStop(course, place), city.now());
    }),
    answer(busesFromPosition, ({ SUBROUTE_ID, TYPE, LONGITUDE, LATITUDE }) => {
      const course = courseAsked(SUBROUTE_ID, TYPE);
      const point = pointAt(LONGITUDE, LATITUDE);
      return liveBody(course, point ? nearestStop(course, point) : 0, city.now());
    }),

    answer(linesOfStation, (asked) => {
      const place = placeWithStation(asked.IMPORT);
      return listBody(place ? stationLines(place, city.now()) : [], asked);
    }),
    answer(nearbyStations, ({ LOCATION }) => {
      const [longitude = '', latitude = ''] = LOCATION.split(',');
      // Without a comma the latitude stays empty, which pointAt turns into undefined, and the list
      // is empty.
      const point = pointAt(longitude, latitude);
      return { LIST: point ? stationsAround(point, city.now()) : [] };
    }),

    answer(planRoute, (asked) => {
      const start = pointAt(asked.START_LONGITUDE, asked.START_LATITUDE);
      const end = pointAt(asked.END_LONGITUDE, asked.END_LATITUDE);
      const order = asked.LINE_TYPE === PlanOrder.stops ? 'stops' : 'changes';
      const plans = start && end ? routePlans(start, end, order, city.now()) : [];
      const LIST = plans.slice(0, asked.QUERY_NUMBER);
      // COUNT is taken after the cut to QUERY_NUMBER, so it tells how many plans are sent, not how
      // many were found.
      return { COUNT: LIST.length, LIST };
    }),

    answerUser(lineFeedbackTypes, () => ({ LIST: feedbackTypes })),
    answerUser(addLineFeedback, ({ SEGMENT_ID, TYPE_ID, CONTENT }) => {
      courseAsked(Math.floor(SEGMENT_ID / 10), SEGMENT_ID % 10);
      const known = feedbackTypes.some((type) => type.TYPE_ID === TYPE_ID);
      if (!known || !CONTENT?.trim()) throw new Refusal('BUS100002', '请选择问题类型并填写问题描述');
      return {};
    }),

    answer(wechatPageConfig, ({ URL }) => {
      const TIMESTAMP = Math.floor(city.now().getTime() / 1000);
      const NONCE_STR = randomUUID().slice(0, 8);
      // The hash covers the same nonce and timestamp that are returned, so all three have to come
      // from one call.
      const SIGN = createHash('sha1').update(`${NONCE_STR}${TIMESTAMP}${URL}`).digest('hex');
      return { APPID: 'wx0123456789abcdef', TIMESTAMP, NONCE_STR, SIGN };
    }),
    answer(wechatPageLogin, ({ CODE }) => {
      if (!CODE || usedCodes.has(CODE)) throw new Refusal('WX100001', '微信授权已失效，请重新登录');
      // Spent before the login, so a second call with the same code is refused.
      usedCodes.add(CODE);
      return { SESSION_ID: city.residents.logIn(city.residents.withPhone(wang.phone)!) };
    }),
  ];
};
