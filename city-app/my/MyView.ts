import { css, html, LitElement } from 'lit';
import { customElement } from 'lit/decorators.js';
import type { EnterRow } from '../../framework/runtime/globals';
import { isLoggedIn, userBean } from '../../framework/runtime/store/session';
import '../../framework/widgets/buttons/KQRightArrowButton';
import '../../framework/widgets/buttons/XTapFlowPanel';
import { iconNamed } from '../../framework/widgets/icons/iconNamed';
import { userIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/lists/ListRow';
import '../../framework/widgets/pictures/CacheImage';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import { entryGroups } from './entryGroups';

interface MyActions {
  /** The user's own data, or the login. */
  openUser(): void;
  openRow(row: EnterRow): void;
}

/** Who the user is, and where they find what is theirs. Ask it for an update when the user may have changed. */
@customElement('my-view')
export class MyView extends LitElement {
  static override styles = [
    citySkin,
    css`
      header {
        background: var(--card);
      }
      .user {
        display: flex;
        align-items: center;
        gap: calc(30 * var(--px));
        padding: calc(50 * var(--px)) calc(30 * var(--px));
      }
      cache-image {
        width: calc(120 * var(--px));
        height: calc(120 * var(--px));
        border-radius: 50%;
      }
      cache-image::part(icon) {
        font-size: calc(64 * var(--px));
      }
      .texts {
        flex: 1;
        min-width: 0;
      }
      h1 {
        margin: 0;
        font-size: calc(40 * var(--px));
      }
      kq-right-arrow-button {
        color: var(--sign-off);
      }
    `,
  ];

  actions!: MyActions;

  private renderUser() {
    const { NICK_NAME, PHONE, ICON } = userBean;
    const [name, phone] = isLoggedIn() ? [NICK_NAME, PHONE].filter(Boolean) : ['登录/注册'];
    return html`<x-tap-flow-panel @click=${() => this.actions.openUser()}>
      <div class="user">
        <cache-image .src=${isLoggedIn() ? ICON : ''} .icon=${userIcon}></cache-image>
        <div class="texts">
          <h1 class="cut">${name}</h1>
          <div class="second">${phone}</div>
        </div>
        <kq-right-arrow-button></kq-right-arrow-button>
      </div>
    </x-tap-flow-panel>`;
  }

  private readonly renderRow = (row: EnterRow) => html`<list-row
    arrow
    .icon=${iconNamed(row.icon)}
    label=${row.name}
    value=${row.text}
    @click=${() => this.actions.openRow(row)}
  ></list-row>`;

  override render() {
    return html`
      <header>${this.renderUser()}</header>
      ${entryGroups().map((rows) => html`<div class="card">${rows.map(this.renderRow)}</div>`)}
    `;
  }
}
