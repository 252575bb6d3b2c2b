import { readLocal, writeLocal } from '../../framework/runtime/localStore';
import { LOGIN_PHONE_KEY } from '../../framework/runtime/storeKeys';
import { phoneFault } from './accountFaults';

/** Keeps the phone number that the next login starts with. */
export const rememberPhone = (phone: string): void => writeLocal(LOGIN_PHONE_KEY, phone);

/** Empty when none is known. */
export function rememberedPhone(): string {
  const phone = readLocal(LOGIN_PHONE_KEY);
  return phoneFault(phone) ? '' : phone;
}
