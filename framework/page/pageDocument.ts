import { isAndroidAgent } from '../runtime/phone/isAndroidAgent';
import { within } from '../runtime/within';
import { withValues } from '../runtime/withValues';

/** Puts the view on the screen and makes the document a page of the app. */
export function showView(view: HTMLElement | undefined, background = '#F2F5F6'): void {
  const { style } = document.documentElement;
  style.background = background;
  // Older Android web views draw nothing for half a pixel.
  if (isAndroidAgent()) style.setProperty('--hairline', '1px');
  if (view) document.body.append(view);
  const format = withValues(document.createElement('meta'), {
    name: 'format-detection',
    content: 'telephone=no',
  });
  document.head.append(format);
}

/** Ends when the browser has painted what is there by now. A covered page paints nothing, so this never takes long. */
export const viewDrawn = (): Promise<void> =>
  within(100, new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn))));

/** The folder of the app's scripts and pages, above the page's own. */
const webRoot = (file: string) => new URL(`../${file}`, location.href).href;

export function injectScript(file: string, onEnd?: () => void): void {
  const script = document.createElement('script');
  script.src = webRoot(file);
  if (onEnd) {
    script.onload = onEnd;
    script.onerror = onEnd;
  }
  document.head.append(script);
}
