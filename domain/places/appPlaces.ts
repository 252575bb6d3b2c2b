import * as cardPlaces from './cardPlaces';
import * as cityPlaces from './cityPlaces';
import * as shopPlaces from './shopPlaces';
import * as trialPlaces from './trialPlaces';

/** Every page that another opens by name. With these a page opens module tokens from the city as they ought to look. */
export const appPlaces = { ...cityPlaces, ...cardPlaces, ...shopPlaces, ...trialPlaces };
