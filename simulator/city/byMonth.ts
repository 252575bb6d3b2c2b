/** Entries in groups by month, such as "2024-03", in the order in which they stand. */
export function byMonth<Entry>(entries: Entry[], timeText: (entry: Entry) => string): [string, Entry[]][] {
  const months = new Map<string, Entry[]>();
  for (const entry of entries) {
    const month = timeText(entry).slice(0, 7);
    months.set(month, [...(months.get(month) ?? []), entry]);
  }
  return [...months];
}
