/** A day as the city writes it: "2024-03-15". */
export const dayText = (date: Date): string => date.toLocaleDateString('sv');

/** A moment as the city writes it: "2024-03-15 12:00:00". */
export const timeText = (date: Date): string => date.toLocaleString('sv');
