import type { ApiCall } from '../../contract/ApiCall';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { post } from '../../framework/server/post';
import { toastUnclear } from '../../framework/server/unclearChanges';

let mayBeTaken = false;

/**
 * Sends what the user has written, and gives whether the city has taken it. No call tells that later: after a lost
 * answer the text stays, and the user decides whether it goes out again.
 */
export async function sendReport<Report>(
  call: ApiCall<Report, unknown>,
  report: Report,
  ask: (question: { message: string }) => Promise<boolean> = showDialog,
): Promise<boolean> {
  if (mayBeTaken && !(await ask({ message: '刚才的内容可能已经提交成功，要再提交一次吗？' }))) return false;
  mayBeTaken = false;
  const taken = await post(call, report, {
    whenUnclear() {
      mayBeTaken = true;
      toastUnclear();
    },
  });
  return Boolean(taken);
}
