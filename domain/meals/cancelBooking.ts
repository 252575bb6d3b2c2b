import { cancelMeal } from '../../contract/meals';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { toast } from '../../framework/runtime/toast';
import { post } from '../../framework/server/post';
import { submitOnce } from '../../framework/server/submitOnce';

/** A slow yes is worth the wait: the meal is paid back either way. */
const patiently = { timeoutMs: 20_000 };

/** Cancels a booking if the user means it. Gives whether it is cancelled now. */
export const cancelBooking = (id: string): Promise<boolean | undefined> =>
  submitOnce(async () => {
    const isMeant = await showDialog({
      message: '确定取消这次订餐吗？',
      confirm: '取消订单',
      cancel: '再想想',
    });
    if (!isMeant || !(await post(cancelMeal, { SID: id }, patiently))) return false;
    toast('取消成功');
    return true;
  });
