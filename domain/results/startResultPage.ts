import { setTitle } from '../../framework/runtime/phone/titleBar';
import { within } from '../../framework/runtime/within';
import type { CallOptions } from '../../framework/server/post';
import { type PageOptions, startPage } from '../../framework/server/startPage';
import { appPlaces } from '../places/appPlaces';
import type { Result } from './Result';
import { ResultView } from './ResultView';

/** After this the page says that it does not know, and goes on listening. */
const PATIENCE = 9000;

/** For the call that asks what became of something: a late answer is welcome, unless a newer question was asked. */
export const patiently: CallOptions = { timeoutMs: 60_000, cancelPrevious: true };

export interface ResultPageOptions extends Omit<PageOptions, 'view' | 'driver' | 'places'> {
  /** What is known when the page opens. */
  known: Result;
  /** Asks the city for the whole result; undefined when there was no answer. */
  ask?: () => Promise<Result | undefined>;
  /** What the page says without an answer. */
  unanswered?: Result;
  /** The user tapped an item on the right side of the phone's title bar. */
  onMenuSelect?: () => void;
}

/** Starts a page that tells what became of something. It says at once what is known, and always has a way on. */
export function startResultPage(options: ResultPageOptions): ResultView {
  const { known, ask, unanswered = known, onMenuSelect, ...page } = options;
  const view = new ResultView();
  view.style.minHeight = '100vh';

  const show = (result: Result) => {
    view.result = result;
    if (result.barTitle !== undefined) setTitle(result.barTitle);
  };
  const load = async () => {
    const answer = ask?.().then((result) => {
      if (result) show(result);
      return result;
    });
    if (answer && !(await within(PATIENCE, answer))) show({ ...unanswered, isOpen: true });
  };
  show(known);
  view.askAgain = load;

  const driver = {
    onPageStart: load,
    // Who comes back may have logged in meanwhile, or found reception.
    onPageResume() {
      if (view.result.isOpen) load();
    },
    onMenuSelect,
  };
  startPage({ dropRepeatedAddress: true, ...page, places: appPlaces, view, driver });
  return view;
}
