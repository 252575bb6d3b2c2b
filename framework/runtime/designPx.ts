/** Design pixels in the web view's own, for scripts that measure. Styles write `calc(30 * var(--px))`. */
export function designPx(length: number): number {
  const { clientWidth } = document.compatMode === 'CSS1Compat' ? document.documentElement : document.body;
  return Math.trunc((length * clientWidth) / 750);
}

/** A font size by the step of pixel density that the layout script noted on the document. */
export function dprFontSize(size: number): string {
  const density = Number.parseInt(document.documentElement.dataset.dpr ?? '', 10) || 1;
  const half = Math.floor(size / 2);
  return `${density < 2 ? half : density < 3 ? size : half * 3}px`;
}
