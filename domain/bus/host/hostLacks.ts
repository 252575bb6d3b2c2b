import { fire } from '../../../framework/runtime/eventBus';
import { ToastEvent } from '../../../framework/runtime/events';
import { textGlobal } from '../../../framework/runtime/globals';

/** Tells the user that what they asked for needs the app; the answer is "nothing". */
export function hostLacks(): undefined {
  fire(new ToastEvent(`请在${textGlobal('cityappname')}App中使用该功能`));
}
