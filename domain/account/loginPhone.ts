import { textHandOver } from '../../framework/runtime/store/handOver';
import { phoneFault } from './accountFaults';

/** The phone number that the next login starts with. It stays when its user logs out. */
const loginPhone = textHandOver('loginphone', 'phone');

export const rememberPhone = loginPhone.leave;

/** Empty when none is known. */
export function rememberedPhone(): string {
  const phone = loginPhone.read() ?? '';
  return phoneFault(phone) ? '' : phone;
}
