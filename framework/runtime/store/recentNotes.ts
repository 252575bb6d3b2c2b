import { isRecord } from '../isRecord';
import { handOver } from './handOver';

/** How the keys of notes begin. They guard against doing things twice, so they stay when the store is emptied. */
const NOTES = 'note.';

export const isNote = (key: string): boolean => key.startsWith(NOTES);

/**
 * Declares notes that pages leave for one another, each under a name such as an order's number. They belong to the phone,
 * and each is forgotten after some time.
 */
export function recentNotes<Note extends object>(name: string, lastsMs: number) {
  type Noted = Note & { time: number };
  const isRecent = (note: unknown): note is Noted =>
    isRecord(note) && Date.now() - Number(note.time) < lastsMs;
  const notes = handOver<Record<string, Noted>>(NOTES + name, 'phone', (stored) =>
    Object.fromEntries(
      Object.entries(stored).filter((entry): entry is [string, Noted] => isRecent(entry[1])),
    ),
  );
  const kept = {
    find(id: string): Noted | undefined {
      const note = notes.read()?.[id];
      // The phone's clock was put back: the note lasts no longer for that.
      if (note && note.time > Date.now()) kept.note(id, note);
      return note;
    },
    /** Takes the place of an older one. */
    note: (id: string, note: Note): void =>
      notes.leave({ ...notes.read(), [id]: { ...note, time: Date.now() } }),
    forget(id: string): void {
      const { [id]: found, ...others } = notes.read() ?? {};
      if (found) notes.leave(others);
    },
  };
  return kept;
}
