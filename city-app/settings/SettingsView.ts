import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { isAndroidAgent } from '../../framework/runtime/phone/isAndroidAgent';
import { isLoggedIn, userBean } from '../../framework/runtime/store/session';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/lists/ListRow';
import { citySkin } from '../../framework/widgets/styles/citySkin';

interface SettingsActions {
  /** Opens a page of the folder. */
  open(page: string): void;
  checkAppVersion(): void;
  cleanCache(): void;
  logout(): Promise<void>;
}

/** What the user can set, and the way out of the account. */
@customElement('settings-view')
export class SettingsView extends LitElement {
  static override styles = [
    citySkin,
    css`
      x-tap-button {
        margin: calc(60 * var(--px)) calc(30 * var(--px));
      }
    `,
  ];

  actions!: SettingsActions;
  /** Empty until the phone has told it. */
  @property() version = '';

  private row(label: string, act: () => void, value = '') {
    return html`<list-row arrow label=${label} value=${value} @click=${act}></list-row>`;
  }

  private link(label: string, page: string) {
    return this.row(label, () => this.actions.open(page));
  }

  private renderPassword() {
    return userBean.ISSET_PASSWD === '1'
      ? this.link('修改登录密码', 'modifyloginpwd')
      : this.link('设置登录密码', 'setloginpwd');
  }

  override render() {
    const { actions } = this;
    return html`
      <div class="card">
        ${isLoggedIn() ? this.link('问题反馈', 'feedback') : nothing}
        ${isAndroidAgent() ? this.row('检查更新', actions.checkAppVersion, this.version) : nothing}
        ${isLoggedIn() ? this.renderPassword() : nothing}
        ${this.row('清除缓存', actions.cleanCache)}
      </div>
      ${isLoggedIn() ? html`<x-tap-button kind="plain" .act=${actions.logout}>退出登录</x-tap-button>` : nothing}
    `;
  }
}
