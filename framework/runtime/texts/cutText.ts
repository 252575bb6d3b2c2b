import { textWidth } from './textWidth';

/** The text as far as it fits a display width, then "...". */
export function cutText(text: string, width: number): string {
  let kept = '';
  for (const character of text) {
    if (textWidth(kept + character) > width) return `${kept}...`;
    kept += character;
  }
  return text;
}
