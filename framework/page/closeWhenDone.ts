import { fire } from '../runtime/eventBus';
import { ModuleBackEvent } from '../runtime/events';
import { removeAllRightItem } from '../runtime/phone/titleBar';
import { pageText } from '../runtime/store/pageText';
import { untilCovered } from '../runtime/visit';
import { showInstead } from './showInstead';

const done = pageText('done', 'phone');

/** This page has done what it was opened for: it is no form any more once the phone has loaded it anew. */
export const noteDone = (): void => done.keep('1');
export const isDone = (): boolean => Boolean(done.read());

/** Takes the place of a form that is done, and closes when the phone says that it is seen again. */
export function showDone(): void {
  const back = () => fire(new ModuleBackEvent());
  document.addEventListener('resume', back);
  showInstead('已提交', '返回', back);
  removeAllRightItem();
}

/** For a form whose result opens above it. Until that is there the form stays as it is, and busy. */
export async function closeWhenDone(): Promise<void> {
  noteDone();
  await untilCovered();
  showDone();
}
