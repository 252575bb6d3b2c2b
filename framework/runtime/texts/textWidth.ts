/** How wide a text is shown: Latin characters count 1, all others 2. */
export const textWidth = (text: string): number =>
  [...text].reduce(
    (width, character) => width + (character.charCodeAt(0) > 128 ? 2 * character.length : 1),
    0,
  );
