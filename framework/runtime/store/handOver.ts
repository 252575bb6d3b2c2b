import { isRecord } from '../isRecord';
import { readLocal, readLocalList, removeLocal, writeLocal } from './localStore';

/** Who a stored entry belongs to: what is the user's leaves the phone with the session. */
type Owner = 'user' | 'phone';

/** An entry of the web view's store through which one page leaves something for another, or for the next visit. */
export interface HandOver<Value> {
  readonly key: string;
  leave(value: Value): void;
  /** Undefined when there is nothing that can be read. */
  read(): Value | undefined;
  /** Reads it for the last time. */
  take(): Value | undefined;
  forget(): void;
}

/** The keys of all that was left for the user. The page that logs out knows few of the declarations. */
const USERS_ENTRIES = 'usersEntries';

/** Earlier releases have stored applications, orders, addresses and refunds without a note of their keys. */
const NEVER_NOTED = ['oqzqztxm87738pi', 'temporderji111dkjaf', 'lpckkgcj445vcsopkn', 'fdjlasjmdatarefund11'];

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
  const handOver: HandOver<Value> = {
    key,
    leave: (value) => store(key, write(value)),
    read() {
      try {
        return read(readLocal(key));
      } catch {
        return undefined;
      }
    },
    take() {
      const value = handOver.read();
      handOver.forget();
      return value;
    },
    forget: () => removeLocal(key),
  };
  return handOver;
}

/** Declares an entry that holds a record as JSON text. The reader gets what is stored, whatever that is. */
export const handOver = <Value extends object>(
  key: string,
  owner: Owner,
  read: (record: Readonly<Record<string, unknown>>) => Value | undefined,
): HandOver<Value> =>
  entry(
    key,
    owner,
    (stored) => {
      const record: unknown = JSON.parse(stored);
      return isRecord(record) ? read(record) : undefined;
    },
    JSON.stringify,
  );

/** Declares an entry that holds a plain text, such as an id. An empty one counts as absent. */
export const textHandOver = (key: string, owner: Owner): HandOver<string> =>
  entry(key, owner, (stored) => stored || undefined, String);
