import type { OrderType } from '../../contract/orders';
import { closeWhenDone, isDone } from '../../framework/page/closeWhenDone';
import type { BizDriver } from '../../framework/page/startPage';
import { submitOnce } from '../../framework/page/submitOnce';
import { setRightItem } from '../../framework/runtime/phone/titleBar';
import { toastAndLeave } from '../../framework/runtime/toast';
import { openCommentSuccess } from './openCommentPages';

interface Publishing {
  /** The kind of the order that is commented on. */
  orderKind: OrderType;
  /** Tells the user what is missing, if anything. */
  isReady: () => boolean | Promise<boolean>;
  /** Sends the comment; undefined when that failed. */
  send: () => Promise<unknown>;
}

const showItem = (text: string) => setRightItem({ id: 'publish', text });

/** Drives a page to write a comment on. The title bar publishes it, once; then the page has done its work. */
export function publishFromTitleBar({ orderKind, isReady, send }: Publishing): BizDriver {
  const publish = async () => {
    if (isDone() || !(await isReady())) return;
    showItem('发布中');
    if (!(await send())) {
      showItem('发布');
      return;
    }
    await toastAndLeave('发布成功');
    openCommentSuccess(orderKind);
    await closeWhenDone();
  };

  return {
    onPageStart: () => showItem('发布'),
    onMenuSelect: () => submitOnce(publish),
  };
}
