import { fire } from '../runtime/eventBus';
import { ModuleBackEvent } from '../runtime/events';
import { visitText } from '../runtime/store/visitText';
import type { BizDriver } from './startPage';

const done = visitText('done', 'phone');

/** This page has done what it was opened for. That stays so when the phone loads it anew. */
export const noteDone = (): void => done.keep('1');
export const isDone = (): boolean => Boolean(done.read());

let isClosed = false;

function close(): void {
  if (isClosed || !isDone()) return;
  isClosed = true;
  fire(new ModuleBackEvent());
}

/** For a form whose result opens above it: who comes back from there is done here too. */
export const closeWhenDone = {
  onPageStart() {
    // The phone may have loaded it anew under its result, which must not close instead.
    if (document.visibilityState === 'visible') close();
    else document.addEventListener('visibilitychange', close, { once: true });
  },
  onPageResume: close,
} satisfies BizDriver;
