import { cancelMeal, dayBookings } from '../../contract/meals';
import { submitOnce } from '../../framework/page/submitOnce';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { toast } from '../../framework/runtime/toast';
import { findGone, saying } from '../../framework/server/findEntry';
import { post } from '../../framework/server/post';

/**
 * Cancels a booking of a day if the user means it. False when the city has not confirmed it: the booking may have changed
 * elsewhere. Undefined when nothing was asked.
 */
export const cancelBooking = (SID: string, DATE: string): Promise<boolean | undefined> =>
  submitOnce(async () => {
    const isMeant = await showDialog({
      message: '确定取消这次订餐吗？',
      confirm: '取消订单',
      cancel: '再想想',
    });
    if (!isMeant) return undefined;
    const findOut = () => findGone(dayBookings, { DATE }, saying({ SID }));
    if (!(await post(cancelMeal, { SID }, { findOut }))) return false;
    toast('取消成功');
    return true;
  });
