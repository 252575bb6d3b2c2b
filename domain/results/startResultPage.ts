import { Poller } from '../../framework/page/Poller';
import { type PageOptions, startPage } from '../../framework/page/startPage';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import { within } from '../../framework/runtime/within';
import { withValues } from '../../framework/runtime/withValues';
import type { CallOptions } from '../../framework/server/post';
import '../ads/AbsAD';
import { appPlaces } from '../places/appPlaces';
import type { Result } from './Result';
import { ResultView } from './ResultView';

/** After this the page says that it does not know, and goes on listening. */
const PATIENCE = 9000;
/** After this it asks only when the user wants it to, or comes back. */
const LISTENS_FOR = 120_000;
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

  const show = (result: Result, askAgain?: () => Promise<void>) => {
    withValues(view, { result, askAgain });
    if (result.barTitle !== undefined) setTitle(result.barTitle);
  };

  /** What holds for now stays. */
  const giveUp = () => {
    if (!view.result.isOpen) show(unanswered, load);
  };

  /** The city has nothing more to say. */
  let isSettled = false;
  let end = 0;
  let patience: ReturnType<typeof setTimeout>;
  const question = new Poller(
    async (callOptions) => {
      // Who waits is told so in the page, and who is told something needs no word of a second look.
      const quiet = known.state === 'waiting' || Boolean(view.result.isOpen);
      const result = await ask!({ ...callOptions, atLeastMs: ANSWERS_WITHIN, quiet });
      const isOver = Boolean(result) || Date.now() > end;
      if (quiet && !isOver) return undefined;
      clearTimeout(patience);
      // Who comes back without reception finds what is known.
      if (isOver) question.stop();
      isSettled = Boolean(result && !result.isOpen);
      if (result) show(result);
      else giveUp();
      return Number.POSITIVE_INFINITY;
    },
    { everyMs: AGAIN_AFTER },
  );
  const load = async () => {
    end = Date.now() + LISTENS_FOR;
    clearTimeout(patience);
    patience = setTimeout(giveUp, PATIENCE);
    await within(PATIENCE, question.restart());
  };
  show(known);

  const driver = {
    onPageStart() {
      if (ask) load();
    },
    // Who comes back may have logged in meanwhile, found reception, or paid elsewhere.
    onPageResume() {
      if (ask && !isSettled) load();
    },
    onMenuSelect,
  };
  startPage({ ...page, places: appPlaces, view, driver });
  return view;
}
