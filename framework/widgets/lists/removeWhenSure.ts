import { showDialog } from '../../runtime/phone/dialogs';
import type { SPullPanel } from './SPullPanel';

/** Asks the user, then the server, and takes the item out of the list. Gives whether it is gone. */
export async function removeWhenSure<Item>(
  message: string,
  remove: () => Promise<unknown>,
  item: Item,
  list: SPullPanel<Item>,
): Promise<boolean> {
  if (!(await showDialog({ message }))) return false;
  const isGone = Boolean(await remove());
  if (isGone) list.removeItem(item);
  // A lost answer leaves open what the server has done.
  else list.refreshAllPages();
  return isGone;
}
