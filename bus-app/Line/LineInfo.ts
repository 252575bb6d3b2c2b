import type { LineBody, LiveBody } from '../../contract/bus';
import type { BusLine, BusStation } from '../../domain/bus/lines/BusLine';
import { cityIsAmong } from '../../framework/runtime/globals';
import { yuanText } from '../../framework/runtime/texts/money';
import { isYes, list, number, type Sent, text } from '../../framework/server/sent';

/** A line in one direction, as calls name it. */
export interface AskedLine {
  id: number;
  direction: number;
}

export interface LineStop extends BusStation {
  /** The station's place on this line and direction; vehicles name it. */
  serial: string;
}

export interface LineNotice {
  title: string;
  /** As the notice page finds it in the store. */
  record: Record<string, unknown>;
}

export interface LineInfo {
  line: BusLine;
  segmentId: number;
  /** What stands beside the times: the fare or, in some cities, the server's own words. */
  fareText: string;
  notice?: LineNotice;
  stops: LineStop[];
}

function readNotice(body: Sent<LineBody>): LineNotice | undefined {
  const { NOTICE_CONTENT, NOTICE_ID, NOTICE_TIME, NOTICE_TITLE } = body;
  if (!text(NOTICE_CONTENT)) return undefined;
  return {
    title: text(NOTICE_TITLE) || '线路调整通知',
    record: { NOTICE_CONTENT, NOTICE_ID, NOTICE_TIME, NOTICE_TITLE },
  };
}

/** Reads the reply to a line query. */
export function readLine(body: Sent<LineBody>, asked: AskedLine): LineInfo {
  const price = number(body.PRICE, Number.NaN);
  // What has no price is not free.
  const fare = price >= 0 ? yuanText(price) : '';
  const hasFareNote = cityIsAmong('citiesWithFareNotes');
  return {
    line: {
      ...asked,
      name: text(body.BUS_NAME),
      from: text(body.BUS_START_STATION),
      to: text(body.BUS_END_STATION),
      firstBus: text(body.BUS_START_TIME) || '--',
      lastBus: text(body.BUS_END_TIME) || '--',
      fare: hasFareNote ? text(body.PRICE_NOTE) : fare,
    },
    segmentId: number(body.SEGMENT_ID),
    fareText: hasFareNote ? text(body.PRICE_NOTE) : fare && `票价：全程 ${fare} 元`,
    notice: readNotice(body),
    stops: list(body.BUS_STATIONS).map((stop) => ({
      id: text(stop.STATION_ID),
      name: text(stop.STATION_NAME),
      longitude: text(stop.LONGITUDE),
      latitude: text(stop.LATITUDE),
      serial: text(stop.DUALSERIAL_ID),
    })),
  };
}

export interface Vehicle {
  /** The station where it is or that it left last. */
  serial: string;
  isAtStation: boolean;
  time: string;
}

export interface LiveInfo {
  vehicles: Vehicle[];
  /** The buses that still come to the reference station, the nearest first. */
  coming: { stationsAway: number; metres: number }[];
  /** The station from which all this is seen. */
  stationId: string;
}

export const readLive = (body: Sent<LiveBody>): LiveInfo => ({
  vehicles: list(body.BUS_NOWAPIS).map((vehicle) => ({
    serial: text(vehicle.ID),
    isAtStation: isYes(vehicle.ISARRLFT),
    time: text(vehicle.TIME),
  })),
  coming: list(body.SIMPLE_DISTANCES).map((bus) => ({
    stationsAway: number(bus.STOP_NBR),
    metres: Math.round(number(bus.DISTANCE)),
  })),
  stationId: text(body.STAITON_ID),
});
