import { removeAllRightItem } from '../runtime/phone/titleBar';
import type { PageHost } from './PageHost';
import { showInstead } from './showInstead';
import { beginVisit, leavePage } from './visit';

/**
 * Stands in the place of a form that is done, once the phone has loaded it anew. It closes when the phone says that it is
 * seen again: until then its result lies above it, which would close instead.
 */
export function showDone(host: PageHost): void {
  const back = () => leavePage(() => host.Back('', false));
  document.addEventListener('resume', () => {
    beginVisit();
    back();
  });
  showInstead('已提交', '返回', back);
  removeAllRightItem();
  host.connect();
}
