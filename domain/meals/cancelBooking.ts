import { cancelMeal } from '../../contract/meals';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { toast } from '../../framework/runtime/toast';
import { post } from '../../framework/server/post';
import { submitOnce } from '../../framework/server/submitOnce';

/** Cancels a booking if the user means it. Gives whether it is cancelled now. */
export const cancelBooking = (id: string): Promise<boolean | undefined> =>
  submitOnce(async () => {
    const isMeant = await showDialog({
      message: '确定取消这次订餐吗？',
      confirm: '取消订单',
      cancel: '再想想',
    });
    if (!isMeant || !(await post(cancelMeal, { SID: id }))) return false;
    toast('取消成功');
    return true;
  });
