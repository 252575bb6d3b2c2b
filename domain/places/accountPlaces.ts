import * as cityPlaces from './cityPlaces';
import { SKUPlace } from './shopPlaces';
import { TrialSkuDetailPlace, TryLuckDetailPlace } from './trialPlaces';

/** What the pages around a user's account know by name. They open all others without title-bar flags. */
export const accountPlaces = { ...cityPlaces, SKUPlace, TrialSkuDetailPlace, TryLuckDetailPlace };
