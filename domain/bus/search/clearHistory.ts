import { submitOnce } from '../../../framework/page/submitOnce';
import { removeLocal } from '../../../framework/runtime/store/localStore';
import { native } from '../host/chooseHost';

/** Empties a search history if the user confirms it. */
export function clearHistory(key: string): Promise<void> {
  return submitOnce(async () => {
    const sure = await native.alertText('清空确认', '您确认要清空搜索历史吗？', ['确定', '取消']);
    if (sure) removeLocal(key);
  });
}
