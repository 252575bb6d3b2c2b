import { askInDialog } from '../../framework/runtime/phone/dialogs';
import { shortYuanText } from '../../framework/runtime/texts/money';

/** Gives the button that the user taps. A staff card pays as soon as the city hears of it: nothing asks after this. */
export const askForStaffCard = (fee: number, cancel?: string): Promise<number | undefined> =>
  askInDialog({ message: `员工卡支付：￥${shortYuanText(fee)}`, cancel });
