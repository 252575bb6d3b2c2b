import { configurationList } from '../../contract/system';
import { readLocalObject, writeLocal } from '../../framework/runtime/localStore';
import { timeText } from '../../framework/runtime/serverTime';
import { APP_CONFIG_KEY } from '../../framework/runtime/storeKeys';
import { post } from '../../framework/server/post';

/** Fetches the settings that banners and bus pages read, once a day. */
export async function reloadAppConfig(): Promise<void> {
  const today = timeText(new Date(), 'yyyy-MM-dd');
  if (readLocalObject(APP_CONFIG_KEY)?.UPDATE_DATE === today) return;
  // Nobody waits for them: a failure needs no word.
  const BODY = await post(configurationList, {}, { onFailure: () => true });
  if (!BODY) return;
  const reply = { RSPCD: '000000', RSPMSG: 'succeed', BODY };
  writeLocal(APP_CONFIG_KEY, JSON.stringify({ CONFIG: JSON.stringify(reply), UPDATE_DATE: today }));
}
