import { listen } from '../runtime/eventBus';
import { PageNoticeEvent } from './events';

let asking = false;
// The phone gives no answer to a user who leaves it another way. Who is back here may ask again.
listen(PageNoticeEvent, () => {
  asking = false;
});

/** Has the phone ask the user something that covers the page. It may take a while to appear; further taps do nothing. */
export async function askOnce<Answer>(ask: () => Promise<Answer>): Promise<Answer | undefined> {
  if (asking) return undefined;
  asking = true;
  try {
    return await ask();
  } finally {
    asking = false;
  }
}
