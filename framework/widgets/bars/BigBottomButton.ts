import { html } from 'lit';
import { customElement } from 'lit/decorators.js';
import './BottomBar';
import { XTapButton } from '../buttons/XTapButton';

/** A tap on the bar itself is none on the button. */
const stopBarTap = (event: Event) => {
  if (event.target === event.currentTarget) event.stopPropagation();
};

/** The page's main button, always in reach at the bottom of the screen. */
@customElement('big-bottom-button')
export class BigBottomButton extends XTapButton {
  override render() {
    return html`<bottom-bar @click=${stopBarTap}>${super.render()}</bottom-bar>`;
  }
}
