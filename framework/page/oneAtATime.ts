import { visit } from './visit';

/**
 * Makes a guard: what it lets in keeps everything else out until it has ended. On a page that is closing it lets in
 * nothing.
 */
export function oneAtATime() {
  let underWay = false;
  return async <Result>(work: () => Promise<Result>): Promise<Result | undefined> => {
    if (underWay || visit.wentBack) return undefined;
    underWay = true;
    try {
      return await work();
    } finally {
      underWay = false;
    }
  };
}
