import { pageAddress } from '../pageAddress';

/** A line in one direction. */
export interface BusLine {
  id: number;
  /** As the server has it; lineName() makes it readable. */
  name: string;
  direction: number;
  from: string;
  to: string;
  /** First and last departure and the fare, where the page knows them. */
  firstBus?: string;
  lastBus?: string;
  fare?: string;
}

/** Tells one line and direction from another. A name does not: "12" here is "12路" there. */
export const lineKey = ({ id, direction }: Pick<BusLine, 'id' | 'direction'>): string => `${id}_${direction}`;

type LineLink = Pick<BusLine, 'id' | 'name' | 'direction'>;

/** The line page's address within the bus pages. */
export const lineAddress = ({ id, name, direction }: LineLink): string =>
  pageAddress('Line', { BUS_DIRECTION: direction, NAME: name, ID: id });

/** The line page's address, looking from a station of the line. */
export const lineAddressFrom = (stationId: string, line: LineLink): string =>
  pageAddress(lineAddress(line), { STOP_ID: stationId });

export interface BusStation {
  id: string;
  name: string;
  longitude: string;
  latitude: string;
}

export const stationAddress = ({ id, name, longitude, latitude }: BusStation): string =>
  pageAddress('siteDetails', {
    NAME: name,
    ID: id,
    START_LOACTION_LNG: longitude,
    START_LOACTION_LAT: latitude,
  });
