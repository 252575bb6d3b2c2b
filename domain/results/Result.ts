/** What a result page says. */
export interface Result {
  /** "waiting": the city is asked what became of it. "unknown": it has not said. */
  state: 'success' | 'failure' | 'waiting' | 'unknown';
  title: string;
  /** The one number with its unit, such as "1.8元". An empty one keeps the place until it is known. */
  amount?: string;
  /** The price without the discount. It is struck out where that has saved something. */
  listPrice?: string;
  hasSaved?: boolean;
  note?: string;
  rows?: readonly ResultRow[];
  /** It holds for now: the city may say something else when the page is seen again. */
  isOpen?: boolean;
  /** What the shell's title bar says from now on. */
  barTitle?: string;
  /** A title bar of the page's own. */
  bar?: unknown;
  /** The ad slot under the rows, where startResultPage has started the page. */
  adSlot?: string;
  /** What follows, such as gifts and news. An ad in it has the class "ad". */
  below?: unknown;
  /** The ways on, the one that most people take last. Without them there is one to the app's home. */
  buttons?: readonly ResultButton[];
  /** A list that goes on below the buttons. */
  more?: unknown;
}

export interface ResultButton {
  text: string;
  act: () => unknown;
  disabled?: boolean;
}

interface ResultRow {
  label: string;
  value: string;
  /** Address of a small picture before the value. */
  picture?: string;
  /** Leads to more about it. */
  open?: () => void;
}
