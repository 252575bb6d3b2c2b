import { askInDialog } from '../../framework/runtime/phone/dialogs';
import { shortYuanText } from '../../framework/runtime/texts/money';

/** As askInDialog. A staff card pays as soon as the city hears of it: nothing asks after this. */
export const askForStaffCard = (fee: number, cancel?: string): Promise<boolean | undefined> =>
  askInDialog({ message: `员工卡支付：￥${shortYuanText(fee)}`, cancel });
