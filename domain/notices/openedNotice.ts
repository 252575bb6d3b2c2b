import { handOver } from '../../framework/runtime/store/handOver';
import { text } from '../../framework/server/sent';

/** What there is to read of a notice. */
export interface NoticeText {
  title: string;
  /** "2018-03-09 14:05:00". */
  time: string;
  content: string;
}

/** The notice to read: the list leaves it for the page that shows it in full. */
export const openedNotice = handOver<NoticeText>('openedNotice', 'user', ({ title, time, content }) => ({
  title: text(title),
  time: text(time),
  content: text(content),
}));
