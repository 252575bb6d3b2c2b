import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/icons/IconFont';
import { failIcon, successIcon, timeIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/lists/ListRow';
import '../../framework/widgets/pictures/CacheImage';
import type { CardApply } from './CardApply';

const heads = {
  'under way': { icon: timeIcon, title: '申请审核中', text: '工作人员正在核实您的信息，请耐心等待' },
  refused: { icon: failIcon, title: '申请未通过', text: '请核对信息后重新申请' },
  done: { icon: successIcon, title: '申请已通过', text: '您的公交云卡已开通' },
};

/** How far an application for the card in the phone is, and what it says of who has applied. */
@customElement('card-apply-progress')
export class CardApplyProgress extends LitElement {
  static override styles = css`
    header {
      display: flex;
      align-items: center;
      gap: calc(30 * var(--px));
      padding: calc(36 * var(--px)) calc(30 * var(--px));
      color: #fff;
      background: var(--dark-blue);
    }
    header.refused {
      background: var(--dark-red);
    }
    header icon-font {
      font-size: calc(84 * var(--px));
    }
    h1,
    p {
      margin: 0;
    }
    h1 {
      font-size: calc(34 * var(--px));
    }
    p {
      margin-top: calc(6 * var(--px));
      font-size: calc(26 * var(--px));
      overflow-wrap: anywhere;
    }
    cache-image {
      display: flex;
      aspect-ratio: 8 / 5;
      margin: 0 calc(30 * var(--px));
      border-radius: calc(12 * var(--px));
      font-size: calc(80 * var(--px));
    }
    x-tap-button {
      margin: calc(40 * var(--px)) calc(30 * var(--px)) calc(30 * var(--px));
    }
  `;

  @property({ attribute: false }) application!: CardApply;
  @property({ attribute: false }) cancel!: () => Promise<unknown>;
  @property({ attribute: false }) applyAgain!: () => void;

  private renderButton() {
    switch (this.application.state) {
      case 'under way':
        return html`<x-tap-button kind="plain" .act=${this.cancel}>取消申请</x-tap-button>`;
      case 'refused':
        return html`<x-tap-button @click=${this.applyAgain}>重新申请</x-tap-button>`;
      default:
        return html`<br />`;
    }
  }

  override render() {
    const { state, failReason, name, phone, idNumber, photo } = this.application;
    const { icon, title, text } = heads[state];
    return html`
      <header class=${state}>
        <icon-font .icon=${icon}></icon-font>
        <div>
          <h1>${title}</h1>
          <p>${failReason || text}</p>
        </div>
      </header>
      <div>
        <list-row label="姓名" value=${name}></list-row>
        <list-row label="手机号" value=${phone}></list-row>
        <list-row label="身份证号" value=${idNumber}></list-row>
        <list-row label="身份证照片"></list-row>
      </div>
      <cache-image src=${photo} alt="身份证照片"></cache-image>
      ${this.renderButton()}
    `;
  }
}
