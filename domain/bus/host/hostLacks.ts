import { textGlobal } from '../../../framework/runtime/globals';
import { toast } from '../../../framework/runtime/toast';

/** Tells the user that what they asked for needs the app; the answer is "nothing". */
export function hostLacks(): undefined {
  toast(`请在${textGlobal('cityappname')}App中使用该功能`);
}
