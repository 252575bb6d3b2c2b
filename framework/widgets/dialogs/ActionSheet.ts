import { css, html } from 'lit';
import { customElement } from 'lit/decorators.js';
import type { IconNode } from 'lucide';
import { BasePopupWindow } from './BasePopupWindow';
import '../lists/ListRow';
import '../buttons/XTapButton';

interface SheetAction {
  icon: IconNode;
  text: string;
  act: () => void;
}

/** What can be done with something, at the bottom of the screen. */
@customElement('action-sheet')
export class ActionSheet extends BasePopupWindow {
  static override styles = [
    ...BasePopupWindow.styles,
    css`
      h2 {
        margin: 0;
        padding: calc(30 * var(--px)) calc(30 * var(--px)) calc(10 * var(--px));
        overflow: hidden;
        font-size: calc(26 * var(--px));
        font-weight: normal;
        text-align: center;
        text-overflow: ellipsis;
        white-space: nowrap;
        color: var(--text-second);
      }
      x-tap-button {
        border-top: calc(16 * var(--px)) solid var(--page);
      }
    `,
  ];

  override maskTapHides = true;
  actions: readonly SheetAction[] = [];

  private async take({ act }: SheetAction): Promise<void> {
    await this.hideOverlay();
    act();
  }

  protected override renderContent() {
    return html`
      <h2>${this.label}</h2>
      <div class="middle">
        ${this.actions.map(
          (action) =>
            html`<list-row arrow .icon=${action.icon} label=${action.text} @click=${() => this.take(action)}></list-row>`,
        )}
      </div>
      <x-tap-button kind="text" @click=${this.hideOverlay}>取消</x-tap-button>
    `;
  }
}
