import { fire, listen } from '../runtime/eventBus';
import { ModuleBackEvent, PagePauseEvent } from '../runtime/events';
import { visitText } from '../runtime/store/visitText';
import type { BizDriver } from './startPage';
import { onSeenAgain, visit } from './visit';

const done = visitText('done', 'phone');

/** This page has done what it was opened for. That stays so when the phone loads it anew. */
export const noteDone = (): void => done.keep('seen');
export const isDone = (): boolean => Boolean(done.read());

// Not every phone tells a page that is loaded anew whether another one lies over it.
listen(PagePauseEvent, () => isDone() && done.keep('covered'));
onSeenAgain(() => isDone() && noteDone());

const close = () => isDone() && fire(new ModuleBackEvent());

/** For a form whose result opens above it: who comes back from there is done here too. */
export const closeWhenDone = {
  onPageStart() {
    onSeenAgain(close);
    if (!isDone()) return;
    // Under its result it must wait, else that would close instead.
    if (visit.isSeen && done.read() === 'seen') close();
    else addEventListener('pointerdown', close);
  },
} satisfies BizDriver;
