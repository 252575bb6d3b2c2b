import { browserGlobal, switchGlobal } from '../../../framework/runtime/globals';

/** The height that the header of a modal page leaves free above itself, where a notch or the status bar covers it. */
export function statusBarRoom(): string {
  const { mobile, ios } = browserGlobal();
  const isCovered = mobile && switchGlobal(ios ? 'alert_header2' : 'alert_header1');
  return `max(env(safe-area-inset-top, 0px), ${isCovered ? 'calc(52 * var(--px))' : '0px'})`;
}
