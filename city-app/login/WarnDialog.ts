import { css, html } from 'lit';
import { customElement } from 'lit/decorators.js';
import { FadePanel } from '../../framework/widgets/dialogs/FadePanel';
import '../../framework/widgets/buttons/XTapButton';

/** Warns before a phone number leaves another WeChat account. */
@customElement('warn-dialog')
export class WarnDialog extends FadePanel {
  static override styles = [
    FadePanel.styles,
    css`
      .warning {
        box-sizing: border-box;
        width: calc(580 * var(--px));
        padding: calc(50 * var(--px)) calc(40 * var(--px)) calc(40 * var(--px));
        border-radius: calc(24 * var(--px));
        text-align: center;
        background: var(--card);
      }
      img {
        width: calc(120 * var(--px));
        height: calc(120 * var(--px));
      }
      h2 {
        margin: calc(30 * var(--px)) 0 calc(10 * var(--px));
        font-size: calc(34 * var(--px));
        font-weight: 500;
      }
      p {
        margin: 0 0 calc(40 * var(--px));
        color: var(--text-second);
      }
      .answers {
        display: flex;
        gap: calc(30 * var(--px));
      }
      x-tap-button {
        flex: 1;
      }
    `,
  ];

  override label = '该手机已与其他微信号绑定';
  override maskTapHides = true;

  private answer!: (isYes: boolean) => void;

  /** Gives whether the user goes on; undefined when they tapped beside the dialog. */
  ask(): Promise<boolean | undefined> {
    const showing = this.showOverlay();
    return new Promise((resolve) => {
      this.addEventListener('overlay-hide', () => resolve(undefined), { once: true });
      this.answer = async (isYes) => {
        resolve(isYes);
        await showing;
        this.hideOverlay();
      };
    });
  }

  protected override renderContent() {
    return html`<div class="warning">
      <img src="../images/login/warn.png" alt="" />
      <h2>${this.label}</h2>
      <p>是否绑定到当前微信号</p>
      <div class="answers">
        <x-tap-button kind="plain" @click=${() => this.answer(false)}>否</x-tap-button>
        <x-tap-button @click=${() => this.answer(true)}>是</x-tap-button>
      </div>
    </div>`;
  }
}
