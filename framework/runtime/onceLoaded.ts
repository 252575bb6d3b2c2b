/** What a page opens before it is loaded takes its place in the history, and "back" would skip it. */
export function onceLoaded(run: () => void): void {
  const later = () => setTimeout(run);
  if (document.readyState === 'complete') later();
  else addEventListener('load', later);
}
