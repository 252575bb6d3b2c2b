import { browserGlobal, switchGlobal } from '../../../framework/runtime/globals';

/** The height that the header of a modal page leaves free above itself, where the phone's status bar covers it. */
export function statusBarRoom(): string {
  const { mobile, ios } = browserGlobal();
  const isCovered = mobile && switchGlobal(ios ? 'alert_header2' : 'alert_header1');
  return isCovered ? 'calc(52 * var(--px))' : '0';
}
