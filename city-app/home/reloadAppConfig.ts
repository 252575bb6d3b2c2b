import { ReplyCode } from '../../contract/replyCodes';
import { configurationList } from '../../contract/system';
import { APP_CONFIG_KEY } from '../../domain/ads/appConfigKey';
import { readLocalObject, writeLocal } from '../../framework/runtime/store/localStore';
import { timeText } from '../../framework/runtime/texts/serverTime';
import { post, unheard } from '../../framework/server/post';

/** Fetches the settings that banners and bus pages read, once a day. */
export async function reloadAppConfig(): Promise<void> {
  const today = timeText(new Date(), 'yyyy-MM-dd');
  if (readLocalObject(APP_CONFIG_KEY)?.UPDATE_DATE === today) return;
  const BODY = await post(configurationList, {}, unheard);
  if (!BODY) return;
  const reply = { RSPCD: ReplyCode.success, RSPMSG: 'succeed', BODY };
  writeLocal(APP_CONFIG_KEY, JSON.stringify({ CONFIG: JSON.stringify(reply), UPDATE_DATE: today }));
}
