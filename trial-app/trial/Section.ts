import type { TrialSection } from '../../contract/trials';
import { type Sent, text } from '../../framework/server/sent';

/** An entrance on the trial home. */
export interface Section {
  title: string;
  picture: string;
  /** What a tap opens; empty for nothing. */
  target: string;
  /** When the trial that it shows opens and closes. */
  times?: { start: string; end: string };
}

/** By their AD_ID. */
export interface Sections {
  trier_day_sku?: Section;
  trier_finance?: Section;
  trier_luck_sku?: Section;
}

function readSection(entry: Sent<TrialSection>, before?: Section): Section {
  const [start, end] = [text(entry.START_TIME), text(entry.END_TIME)];
  return {
    title: text(entry.TITLE),
    picture: text(entry.PIC),
    target: text(entry.GOTO) || before?.target || '',
    times: start && end ? { start, end } : before?.times,
  };
}

/** What the city leaves out stays as it was, but for the daily trial: without an entry there is none. */
export function readSections(entries: readonly Sent<TrialSection>[], before: Sections = {}): Sections {
  const sections: Record<string, Section | undefined> = { ...before, trier_day_sku: undefined };
  for (const entry of entries) {
    const id = text(entry.AD_ID);
    sections[id] = readSection(entry, before[id as keyof Sections]);
  }
  return sections;
}
