import { readLocalObject } from '../../framework/runtime/store/localStore';
import { readEnvelope } from '../../framework/server/envelope';
import { list, text, texts } from '../../framework/server/sent';
import { APP_CONFIG_KEY } from './appConfigKey';

/** Whether the slot takes its ads from the phone's ad service, as the stored app configuration says. */
export function isConfiguredAdSlot(slotId: string): boolean {
  const configuration = readEnvelope(text(readLocalObject(APP_CONFIG_KEY)?.CONFIG));
  const items = list<{ CONFIG_KEY: string; CONFIG: string }>(configuration?.body.LIST as object);
  const slots = items.find((item) => item.CONFIG_KEY === 'AD_CONFIG')?.CONFIG;
  try {
    return texts(JSON.parse(text(slots))).includes(slotId);
  } catch {
    return false;
  }
}
