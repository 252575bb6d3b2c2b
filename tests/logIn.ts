import { SESSION_KEY, USER_KEY } from '../framework/runtime/store/session';
import type { CityServer } from '../simulator/city/CityServer';
import { levelOf } from '../simulator/city/members/levels';
import { userRecord } from '../simulator/city/Residents';

/** Logs a resident in. Gives what the login page would leave in the web view's store. */
export function logIn(city: CityServer, { phone }: { phone: string }): Record<string, string> {
  const user = city.residents.withPhone(phone)!;
  const record = Object.entries(userRecord(user, levelOf(user, city.now()))).map(([key, value]) => [
    key,
    String(value),
  ]);
  return {
    [SESSION_KEY]: city.residents.logIn(user),
    [USER_KEY]: JSON.stringify(Object.fromEntries(record)),
  };
}
