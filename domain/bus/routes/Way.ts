import { text } from '../../../framework/server/sent';
import { pageAddress } from '../pageAddress';
import type { ChosenPlace } from './chosenPlace';

/** What the user wants to travel. */
export interface Way {
  start: ChosenPlace;
  end: ChosenPlace;
}

/** Wherever the phone is when somebody asks. */
export const OWN_POSITION: ChosenPlace = { name: '我的位置', longitude: '', latitude: '' };

export const isOwnPosition = (place?: ChosenPlace): boolean => place?.name === OWN_POSITION.name;

/** Some names come from where they stand upright, with brackets of their own. */
const levelName = (name: unknown): string => text(name).replace('︵', '（').replace('︶', '）');

/** A way from an address or from the store. */
export const readWay = (sent: Record<string, unknown>): Way => ({
  start: {
    name: levelName(sent.START_ADRESS),
    longitude: text(sent.START_LOACTION_LNG),
    latitude: text(sent.START_LOACTION_LAT),
  },
  end: {
    name: levelName(sent.END_ADRESS),
    longitude: text(sent.END_LOACTION_LNG),
    latitude: text(sent.END_LOACTION_LAT),
  },
});

/** A way for an address or for the store. */
export const wayValues = ({ start, end }: Way): Record<string, string> => ({
  START_ADRESS: start.name,
  START_LOACTION_LNG: start.longitude,
  START_LOACTION_LAT: start.latitude,
  END_ADRESS: end.name,
  END_LOACTION_LNG: end.longitude,
  END_LOACTION_LAT: end.latitude,
});

/** The page with the plans for a way. */
export const plansAddress = (way: Way): string => pageAddress('routePlan', wayValues(way));

export const wayTitle = ({ start, end }: Way): string => `${start.name} → ${end.name}`;
