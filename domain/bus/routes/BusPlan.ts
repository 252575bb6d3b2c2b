import { type RoutePlan, type RouteStep, StepType } from '../../../contract/bus';
import { cityIsAmong } from '../../../framework/runtime/globals';
import { shortYuanText } from '../../../framework/runtime/texts/money';
import { list, number, type Sent, text, texts } from '../../../framework/server/sent';
import { lineAddressFrom } from '../lines/BusLine';
import { lineName } from '../lines/lineName';

/** A way by bus. */
export interface BusPlan {
  /** In riding order. */
  lines: string[];
  /** Where the next bus of the first line is, as the server says it. */
  stationsAway: number;
  stops: number;
  /** Empty where the ride is free or the city names no fares. */
  fare: string;
  steps: PlanStep[];
}

/** A ride or a walk. */
export interface PlanStep {
  isRide: boolean;
  from: string;
  to: string;
  /** The line, or how long the walk is. */
  name: string;
  firstBus: string;
  lastBus: string;
  stops: number;
  /** The stations between getting on and getting off. */
  passed: string[];
  /** The line's page, seen from where the user gets on. */
  lineAddress: string;
}

function readStep(sent: Sent<RouteStep>): PlanStep {
  const stations = list(sent.STATIONS);
  const line = {
    id: number(sent.SUB_ROUTE_ID),
    name: text(sent.BUS_NAMES),
    direction: number(sent.SUB_TYPE),
  };
  return {
    isRide: text(sent.STEP_TYPE) === StepType.ride,
    from: text(sent.STEP_START_NAME),
    to: text(sent.STEP_END_NAME),
    name: lineName(line.name),
    firstBus: text(sent.start_time ?? sent.startTime) || '--',
    lastBus: text(sent.end_time ?? sent.endTime) || '--',
    stops: number(sent.BUS_STOP_NUM),
    passed: stations.slice(1, -1).map((station) => text(station.STATION_NAME)),
    lineAddress: lineAddressFrom(text(stations[0]?.STATION_ID), line),
  };
}

export function readPlan(sent: Sent<RoutePlan>): BusPlan {
  const fare = number(sent.LINE_PRICE);
  return {
    lines: texts(sent.BUSNAMES).map(lineName),
    stationsAway: number(sent.STATION_COUNT, -1),
    stops: number(sent.ALL_STOP_NUMBER),
    fare: fare && !cityIsAmong('citiesWithoutFares') ? `票价${shortYuanText(fare)}元` : '',
    steps: list(sent.STEPS).map(readStep),
  };
}
