import { fire } from '../runtime/eventBus';
import { ModuleBackEvent } from '../runtime/events';
import { visitText } from '../runtime/store/visitText';
import { onSeenAgain } from './visit';

const done = visitText('done', 'phone');

/** This page has done what it was opened for: it is no form any more once the phone has loaded it anew. */
export const noteDone = (): void => done.keep('1');
export const isDone = (): boolean => Boolean(done.read());

/** As noteDone, for a form whose result opens above it: who comes back from there is done here too. */
export function closeWhenDone(): void {
  noteDone();
  onSeenAgain(() => fire(new ModuleBackEvent()));
}
