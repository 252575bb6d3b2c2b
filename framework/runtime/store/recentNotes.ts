import { isRecord } from '../isRecord';
import { handOver } from './handOver';

/**
 * Declares notes that pages leave for one another, each under a name such as an order's number. They belong to the phone,
 * and each is forgotten after some time.
 */
export function recentNotes<Note extends object>(key: string, lastsMs: number) {
  type Noted = Note & { time: number };
  const isRecent = (note: unknown): note is Noted =>
    isRecord(note) && Date.now() - Number(note.time) < lastsMs;
  const notes = handOver<Record<string, Noted>>(key, 'phone', (stored) =>
    Object.fromEntries(
      Object.entries(stored).filter((entry): entry is [string, Noted] => isRecent(entry[1])),
    ),
  );
  return {
    find: (name: string): Noted | undefined => notes.read()?.[name],
    /** Takes the place of an older one. */
    note: (name: string, note: Note): void =>
      notes.leave({ ...notes.read(), [name]: { ...note, time: Date.now() } }),
    forget(name: string): void {
      const { [name]: found, ...others } = notes.read() ?? {};
      if (found) notes.leave(others);
    },
  };
}
