/** The text as far as it fits a display width, then "...". Latin characters count 1, all others 2. */
export function cutText(text: string, width: number): string {
  let kept = '';
  let used = 0;
  for (const character of text) {
    used += character.charCodeAt(0) > 128 ? 2 * character.length : 1;
    if (used > width) return `${kept}...`;
    kept += character;
  }
  return text;
}
