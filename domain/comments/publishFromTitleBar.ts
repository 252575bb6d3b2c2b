import type { BizDriver } from '../../framework/page/startPage';
import { submitOnce } from '../../framework/page/submitOnce';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleBackEvent } from '../../framework/runtime/events';
import { setRightItem } from '../../framework/runtime/phone/titleBar';
import { toastAndLeave } from '../../framework/runtime/toast';
import { openCommentSuccess } from './openCommentPages';

interface Publishing {
  /** The kind of the order that is commented on. */
  orderKind: Parameters<typeof openCommentSuccess>[0];
  /** Tells the user what is missing, if anything. */
  isReady: () => boolean | Promise<boolean>;
  /** Sends the comment; undefined when that failed. */
  send: () => Promise<unknown>;
}

const showItem = (text: string) => setRightItem({ id: 'publish', text });

/** Drives a page to write a comment on. The title bar publishes it, once; then the page has done its work. */
export function publishFromTitleBar({ orderKind, isReady, send }: Publishing): BizDriver {
  let isPublished = false;

  const publish = async () => {
    if (isPublished || !(await isReady())) return;
    showItem('发布中');
    isPublished = Boolean(await send());
    if (!isPublished) {
      showItem('发布');
      return;
    }
    await toastAndLeave('发布成功');
    openCommentSuccess(orderKind);
  };

  return {
    onPageStart: () => showItem('发布'),
    onMenuSelect: () => submitOnce(publish),
    onPageResume() {
      if (isPublished) fire(new ModuleBackEvent());
    },
  };
}
