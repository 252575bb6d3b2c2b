import { visit } from './visit';

let underWay = false;

/** Does what the user sends off. Until it has ended, and on a page that is closing, further taps do nothing. */
export async function submitOnce(work: () => Promise<unknown>): Promise<void> {
  if (underWay || visit.wentBack) return;
  underWay = true;
  try {
    await work();
  } finally {
    underWay = false;
  }
}
