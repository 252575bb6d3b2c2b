import type { Place } from '../../framework/runtime/places/places';

/** The place of a result that the phone could not name: its page asks the city first. */
export const unsure = (place: Place): Place => ({ ...place, module: `${place.module}&unsure=1` });

/** Whether this page was opened so. */
export const isUnsure = (): boolean => new URLSearchParams(location.search).has('unsure');
