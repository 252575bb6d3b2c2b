/** What markup from outside says. It is read in a document of its own, where nothing in it runs or loads. */
export function plainText(markup: string): string {
  const { body } = new DOMParser().parseFromString(markup, 'text/html');
  for (const element of body.querySelectorAll('script, style')) element.remove();
  for (const line of body.querySelectorAll('br, div, li, p')) {
    line.before('\n');
    line.after('\n');
  }
  const lines = body.textContent!.split('\n').map((line) => line.trim());
  return lines.filter(Boolean).join('\n');
}
