import type { CityScene } from './CityScene';

/** What happened in the city, as "/desk/events" tells it. */
export type DeskEvent =
  /** A call of the API server. `reply` is the text that went back; undefined when none did. */
  | { type: 'call'; path: string; parameters: unknown; reply: string | undefined; ms: number }
  /** A text message to a phone. */
  | { type: 'sms'; phone: string; text: string }
  /** A push message to the phone. */
  | { type: 'push'; messageId: string; content: string }
  /** A bus reader has read a code. */
  | { type: 'reader'; code: string; answer: string }
  /** How things stand: at first, and after each change. */
  | { type: 'scene'; scene: CityScene };
