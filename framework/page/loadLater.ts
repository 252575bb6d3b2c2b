import { toast } from '../runtime/toast';
import { within } from '../runtime/within';
import { pageCalm } from './pageCalm';

/** How long the user waits for it after a tap. */
const PATIENCE = 20_000;

/**
 * For a part that the page is first seen without, such as what follows a tap. It is loaded in advance, and again when it is
 * needed and has not come. Without reception the user is told, and whoever needs it gets undefined.
 */
export function loadLater<Part>(load: () => Promise<Part>): () => Promise<Part | undefined> {
  const part = () => load().catch(() => undefined);
  pageCalm.then(part);
  return async () => {
    const loaded = await within(PATIENCE, part());
    if (!loaded) toast('网络好像开小差咯');
    return loaded;
  };
}
