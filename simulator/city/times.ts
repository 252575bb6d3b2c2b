/** A day as the city writes it: "2024-03-15". */
export const dayText = (date: Date): string => date.toLocaleDateString('sv');

/** A moment as the city writes it: "2024-03-15 12:00:00". */
export const timeText = (date: Date): string => date.toLocaleString('sv');

/** For the city's clock: how far it has to go to noon, or back. */
export function minutesToNoon(): number {
  return (new Date().setHours(12, 0, 0, 0) - Date.now()) / 60_000;
}
