import type { Place } from '../../framework/runtime/places/places';
import { assignUrl } from '../../framework/runtime/places/routers';

/**
 * The place that the address of the login page names, such as "ticketlist" in "login.html#ticketlist:". The page that
 * shows it keeps that part of the address, and so knows where it stands.
 */
export const loginPlace = (): string | undefined => /^#([^:]+):/.exec(location.hash)?.[1];

/** Opens a place of the login page from one that is shown there. */
export const openLoginPlace = ({ token, rv = false }: Place): void =>
  assignUrl(`kqapp://open/city-app/login.html?_tv=true&_rv=${rv}#${token}:`);
