import { type Place, type PlaceFamily, placeForModuleUrl } from '../runtime/places/places';
import { openPage } from '../runtime/places/routers';

let family: PlaceFamily = [];

/** The places that this page's app family knows. */
export const setPlaceFamily = (places: PlaceFamily): void => {
  family = places;
};

const PLAIN_NAME = /^[\w-]+$/;

/** The pairs of a module token; a later value replaces an earlier one, a second "=" ends a value. */
function pairsOf(moduleToken: string): Map<string, string> {
  const pairs = new Map<string, string>();
  for (const pair of moduleToken.split('&')) {
    const [key = '', value = ''] = pair.split('=');
    if (key) pairs.set(key, value);
  }
  return pairs;
}

/**
 * The page address that a module token such as "module=city-app&page=addrlist&biz=addrchoose" names, with the
 * title-bar flags of its place, where the app family knows one. Undefined when the token names no page of the app.
 */
export function moduleTokenToUrl(moduleToken: string, knownPlace?: Place): string | undefined {
  const pairs = pairsOf(moduleToken);
  const app = pairs.get('module') ?? '';
  const page = pairs.get('page') ?? '';
  // Tokens come from advertisements and notices too: nothing may lead out of the app's folders.
  if (!PLAIN_NAME.test(page) || (app && !PLAIN_NAME.test(app))) return undefined;
  pairs.delete('module');
  pairs.delete('page');
  const query = [...pairs].map(([key, value]) => `${key}=${value}`);
  const place = knownPlace ?? placeForModuleUrl(family, `module=${app}&page=${page}`);
  if (place) query.push(`_rv=${place.rv ?? false}`, `_tv=${!place.titleHidden}`);
  return `${app && `${app}/`}${page}.html${query.length ? `?${query.join('&')}` : ''}`;
}

function openAddress(address: string | undefined): void {
  if (address) openPage(address);
}

/** Opens the page that the module token names. */
export const loadModule = (moduleToken: string): void => openAddress(moduleTokenToUrl(moduleToken));

/** Opens the page of a place. Places that share a page and differ in their pairs have their own flags. */
export function goToPlace(place: Place): void {
  if (place.module) openAddress(moduleTokenToUrl(place.module, place));
}
