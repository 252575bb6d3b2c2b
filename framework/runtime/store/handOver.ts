import { parseObject, readLocal, readLocalList, removeLocal, writeLocal } from './localStore';
import { type Owner, pageText } from './pageText';

/** An entry of the web view's store through which one page leaves something for another, or for the next visit. */
export interface HandOver<Value> {
  readonly key: string;
  leave(value: Value): void;
  /** Undefined when there is nothing that can be read. */
  read(): Value | undefined;
  /** Reads it for the last time. */
  take(): Value | undefined;
  forget(): void;
  /**
   * What this page was opened for. That stays so when the phone loads the page anew, whatever others have left
   * meanwhile. What was the user's is absent once somebody else has logged in.
   */
  openedFor(): Value | undefined;
  /** As openedFor, for a page that can also be opened without: what was left for it is not there for the next one. */
  takeOpenedFor(): Value | undefined;
  /** This page is about something else from now on. */
  keep(value: Value): void;
  /** It has served: this page is about nothing any more, nor is the next one. */
  finish(): void;
}

/** The keys of all that was left for the user. The page that logs out knows few of the declarations. */
const USERS_ENTRIES = 'usersEntries';

/** Earlier releases have stored applications, orders, addresses, refunds, tries and tickets without a note of their keys. */
const NEVER_NOTED = [
  'oqzqztxm87738pi',
  'temporderji111dkjaf',
  'lpckkgcj445vcsopkn',
  'fdjlasjmdatarefund11',
  'wprmlkjgplkdjf5443',
  'Ticket_details',
];

const usersKeys = (): string[] => readLocalList(USERS_ENTRIES).map(({ key }) => String(key));

/** Stores a text that belongs to the user. */
function writeUsers(key: string, text: string): void {
  const keys = usersKeys();
  if (!keys.includes(key)) {
    writeLocal(USERS_ENTRIES, JSON.stringify([...keys, key].map((each) => ({ key: each }))));
  }
  writeLocal(key, text);
}

/** Removes all that belongs to the user. */
export function forgetUsersEntries(): void {
  for (const key of [...usersKeys(), ...NEVER_NOTED, USERS_ENTRIES]) removeLocal(key);
}

function entry<Value>(
  key: string,
  owner: Owner,
  read: (stored: string) => Value | undefined,
  write: (value: Value) => string,
): HandOver<Value> {
  const store = owner === 'user' ? writeUsers : writeLocal;
  const own = pageText(key, owner);
  const readText = (stored: string) => {
    try {
      return read(stored);
    } catch {
      return undefined;
    }
  };
  const handOver: HandOver<Value> = {
    key,
    leave: (value) => store(key, write(value)),
    read: () => readText(readLocal(key)),
    take() {
      const value = handOver.read();
      handOver.forget();
      return value;
    },
    forget: () => removeLocal(key),
    openedFor() {
      const kept = own.read();
      if (kept !== undefined) return readText(kept);
      const left = readLocal(key);
      own.keep(left);
      return readText(left);
    },
    takeOpenedFor() {
      const isFirstLook = own.read() === undefined;
      const value = handOver.openedFor();
      if (isFirstLook) handOver.forget();
      return value;
    },
    keep: (value) => own.keep(write(value)),
    finish() {
      own.keep('');
      handOver.forget();
    },
  };
  return handOver;
}

// The mark keeps declarations out of pages that do not use them.

/** Declares an entry that holds a record as JSON text. The reader gets what is stored, whatever that is. */
// @__NO_SIDE_EFFECTS__
export const handOver = <Value extends object>(
  key: string,
  owner: Owner,
  read: (record: Readonly<Record<string, unknown>>) => Value | undefined,
): HandOver<Value> =>
  entry(
    key,
    owner,
    (stored) => {
      const record = parseObject(stored);
      return record && read(record);
    },
    JSON.stringify,
  );

/** Declares an entry that holds a plain text, such as an id. An empty one counts as absent. */
// @__NO_SIDE_EFFECTS__
export const textHandOver = (key: string, owner: Owner): HandOver<string> =>
  entry(key, owner, (stored) => stored || undefined, String);
