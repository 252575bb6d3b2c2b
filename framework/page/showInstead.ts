import { withValues } from '../runtime/withValues';
import { showView } from './pageDocument';

/** Shows one button in the place of a page that can't go on by itself, below the text that says why. */
export function showInstead(why: string, label: string, onclick: () => void): void {
  const view = document.createElement('div');
  const button = withValues(document.createElement('button'), { textContent: label, onclick });
  view.style.cssText = 'margin:50% 0;font-size:calc(32*var(--px));text-align:center';
  button.style.cssText =
    'display:block;margin:calc(40*var(--px)) auto;padding:0 calc(40*var(--px));border:0;border-radius:9em;font:inherit;line-height:calc(90*var(--px));color:#fff;background:var(--dark-blue)';
  view.append(why, button);
  document.body.replaceChildren();
  showView(view);
}
