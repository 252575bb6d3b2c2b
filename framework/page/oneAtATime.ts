import { visit } from '../runtime/visit';

/**
 * Makes a guard: what it lets in keeps everything else out until it has ended. Whoever is kept out waits for that end, and
 * has done nothing by then: the button that was tapped is busy as long. On a page that gives
 * way to another it lets in nothing.
 */
export function oneAtATime() {
  let underWay: Promise<unknown> | undefined;
  return async <Result>(work: () => Promise<Result>): Promise<Result | undefined> => {
    if (visit.givesWay) return undefined;
    if (underWay) {
      await underWay.catch(() => {});
      return undefined;
    }
    const own = work();
    underWay = own;
    try {
      return await own;
    } finally {
      underWay = undefined;
    }
  };
}
