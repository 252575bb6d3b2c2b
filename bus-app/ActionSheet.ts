import { css, html } from 'lit';
import { customElement } from 'lit/decorators.js';
import type { IconNode } from 'lucide';
import '../framework/widgets/ListRow';
import { MyDialogOverlay } from '../framework/widgets/MyDialogOverlay';
import '../framework/widgets/XTapButton';

export interface SheetAction {
  icon: IconNode;
  text: string;
  act: () => void;
}

/** What can be done with something, at the bottom of the screen. */
@customElement('action-sheet')
export class ActionSheet extends MyDialogOverlay {
  static override styles = [
    MyDialogOverlay.styles,
    css`
      .content {
        padding-bottom: env(safe-area-inset-bottom);
        border-radius: calc(24 * var(--px)) calc(24 * var(--px)) 0 0;
        background: var(--card);
      }
      h2 {
        margin: 0;
        padding: calc(30 * var(--px)) calc(30 * var(--px)) calc(10 * var(--px));
        overflow: hidden;
        font-size: calc(26 * var(--px));
        font-weight: normal;
        text-align: center;
        text-overflow: ellipsis;
        white-space: nowrap;
        color: var(--text-third);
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
      ${this.actions.map(
        (action) =>
          html`<list-row arrow .icon=${action.icon} label=${action.text} @click=${() => this.take(action)}></list-row>`,
      )}
      <x-tap-button kind="text" @click=${this.hideOverlay}>取消</x-tap-button>
    `;
  }
}
