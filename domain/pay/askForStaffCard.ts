import { showDialog } from '../../framework/runtime/phone/dialogs';
import { shortYuanText } from '../../framework/runtime/texts/money';

/** A staff card pays as soon as the city hears of it: nothing asks after this. */
export const askForStaffCard = (fee: number): Promise<boolean> =>
  showDialog({ message: `员工卡支付：￥${shortYuanText(fee)}` });
