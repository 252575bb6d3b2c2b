import { html } from 'lit';
import { customElement } from 'lit/decorators.js';
import './BottomBar';
import { XTapButton } from './XTapButton';

/** The page's main button, always in reach at the bottom of the screen. */
@customElement('big-bottom-button')
export class BigBottomButton extends XTapButton {
  override render() {
    return html`<bottom-bar>${super.render()}</bottom-bar>`;
  }
}
