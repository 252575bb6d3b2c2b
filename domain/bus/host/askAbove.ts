import { onceLoaded } from '../../../framework/runtime/onceLoaded';
import { pageText } from '../../../framework/runtime/store/pageText';
import { onSeenAgain } from '../../../framework/runtime/visit';
import { native } from './chooseHost';

/** This page has opened another for an answer. */
const isAsked = pageText('askedAbove', 'phone');

/** Opens a modal page that leaves in the store what the user chooses there. */
export function askAbove(address: string): void {
  isAsked.keep('1');
  native.Alert(address);
}

/** Runs what takes the answer when this page is seen again, also when the phone has loaded it anew for that. */
export function onAnswerAbove(take: () => void): void {
  onSeenAgain(take);
  if (isAsked.read()) onceLoaded(take);
}
