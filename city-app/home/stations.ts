import type { NearbyLine, NearbyStation } from '../../contract/bus';
import type { BusStation } from '../../domain/bus/lines/BusLine';
import type { NextBus, StationLine } from '../../domain/bus/lines/BusLineXSwipeModule';
import { rememberDirection, rememberedDirection } from '../../domain/bus/lines/directionMemory';
import { list, number, type Sent, text } from '../../framework/server/sent';

export interface Station extends BusStation {
  lines: StationLine[];
}

const MOST_STATIONS = 6;

const readNextBus = (sent: Sent<NearbyLine>): NextBus => ({
  line: {
    id: number(sent.SUBROUTE_ID),
    name: text(sent.SUBROUTE_NAME),
    direction: number(sent.TYPE),
    from: text(sent.BUS_START_STATION),
    to: text(sent.BUS_END_STATION),
  },
  stationsAway: number(sent.STOP_NBR, -1),
});

/** Other pages begin with the direction that the user saw here first. */
function firstDirection([first, ...others]: NextBus[]): number {
  const { line } = first!;
  const remembered = rememberedDirection(line.id);
  if (!remembered && others.length) rememberDirection(line);
  return remembered || line.direction;
}

function readLine({ BUSES_UP, BUSES_DOWN }: Sent<NearbyStation['LINES'][number]>): StationLine[] {
  const directions = [BUSES_DOWN, BUSES_UP].flatMap((sent) =>
    sent && text(sent.SUBROUTE_ID) ? [readNextBus(sent)] : [],
  );
  return directions.length ? [{ directions, direction: firstDirection(directions) }] : [];
}

/** The nearest stations of a reply. */
export const readStations = ({ LIST }: Sent<{ LIST: NearbyStation[] }>): Station[] =>
  list(LIST)
    .slice(0, MOST_STATIONS)
    .map((sent) => ({
      id: text(sent.ID),
      name: text(sent.NAME),
      longitude: text(sent.LONGITUDE),
      latitude: text(sent.LATITUDE),
      lines: list(sent.LINES).flatMap(readLine),
    }));
