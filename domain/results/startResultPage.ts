import { Poller } from '../../framework/page/Poller';
import { type PageOptions, startPage } from '../../framework/page/startPage';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import { within } from '../../framework/runtime/within';
import type { CallOptions } from '../../framework/server/post';
import { appPlaces } from '../places/appPlaces';
import type { Result } from './Result';
import { ResultView } from './ResultView';

/** After this the page says that it does not know, and goes on listening. */
const PATIENCE = 9000;
/** From one question to the next, for as long as the page waits. */
const AGAIN_AFTER = 3000;
/** A late answer is welcome. */
const ANSWERS_WITHIN = 60_000;

export interface ResultPageOptions extends Omit<PageOptions, 'view' | 'driver' | 'places'> {
  /** What is known when the page opens. */
  known: Result;
  /** Asks the city for the whole result; undefined when there was no answer, or none yet. */
  ask?: (options: CallOptions) => Promise<Result | undefined>;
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

  const giveUp = () => show({ ...unanswered, isOpen: true });
  let patience: ReturnType<typeof setTimeout>;
  // Who waits is told in the page.
  const quiet = known.state === 'waiting';
  const question = new Poller(
    async (callOptions) => {
      const result = await ask!({ ...callOptions, atLeastMs: ANSWERS_WITHIN, quiet });
      if (!result && quiet) return undefined;
      clearTimeout(patience);
      if (result) {
        // Who comes back without reception finds what is known.
        question.stop();
        show(result);
      } else giveUp();
      return Number.POSITIVE_INFINITY;
    },
    { everyMs: AGAIN_AFTER },
  );
  const load = async () => {
    clearTimeout(patience);
    patience = setTimeout(giveUp, PATIENCE);
    await within(PATIENCE, question.restart());
  };
  show(known);
  view.askAgain = load;

  const driver = {
    onPageStart() {
      if (ask) load();
    },
    // Who comes back may have logged in meanwhile, or found reception.
    onPageResume() {
      if (view.result.isOpen) load();
    },
    onMenuSelect,
  };
  startPage({ dropRepeatedAddress: true, ...page, places: appPlaces, view, driver });
  return view;
}
