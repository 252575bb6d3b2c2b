import { css, html, LitElement } from 'lit';
import { customElement } from 'lit/decorators.js';
import type { IconNode } from 'lucide';
import { IcCardType } from '../../contract/cards';
import { cardKinds } from '../../domain/cards/cardKinds';
import { LOSS, type openApplyPage } from '../../domain/cards/openCardPages';
import '../../framework/widgets/icons/IconFont';
import {
  cardIcon,
  moreIcon,
  recordIcon,
  refreshIcon,
  walletIcon,
  warningIcon,
} from '../../framework/widgets/icons/icons';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';

interface CardCenterActions {
  openApplyPage: typeof openApplyPage;
  openRecordPage(recordType: string): void;
  /** Cards of plastic are recharged on a screen of the phone's own. */
  recharge(): void;
}

const ID_CARD = html`上传本人<wbr>身份证正面`;
const PHOTOS = html`${ID_CARD}<br>一寸彩色近照等`;

/** What can be applied for, and what has to be at hand. */
const applications = [
  { type: IcCardType.ordinary, title: '普通A卡办理', needs: ID_CARD },
  {
    type: IcCardType.pupils,
    title: '学生B卡办理',
    needs: html`${ID_CARD}<br>户口本<wbr>本人页照片<br>一寸彩色近照`,
  },
  { type: IcCardType.elders, title: '老人C卡办理', needs: PHOTOS },
  { type: IcCardType.love, title: '爱心卡办理', needs: PHOTOS },
  { type: LOSS, title: '挂失补办业务', needs: html`需要验证<wbr>身份证号、<br>卡号、手机号等` },
] as const;

/** Where the user applies for a card of plastic, and finds what became of earlier applications. */
@customElement('card-center-view')
export class CardCenterView extends LitElement {
  static override styles = [
    citySkin,
    tapStyles,
    css`
      .card {
        display: grid;
        grid-template-columns: repeat(3, minmax(0, 1fr));
        gap: var(--hairline);
        background: var(--line);
      }
      .card > * {
        display: flex;
        flex-direction: column;
        align-items: center;
        padding: calc(30 * var(--px)) calc(15 * var(--px));
        text-align: center;
        background: var(--card);
      }
      button:active {
        opacity: 1;
        background: var(--page);
      }
      icon-font {
        margin-bottom: calc(14 * var(--px));
        font-size: calc(56 * var(--px));
        color: var(--blue);
      }
      .needs {
        margin-top: calc(8 * var(--px));
        word-break: keep-all;
      }
      .more {
        justify-content: center;
      }
      .more icon-font {
        color: var(--sign-off);
      }
    `,
  ];

  actions!: CardCenterActions;

  override render() {
    const { openRecordPage, openApplyPage, recharge } = this.actions;
    const entry = (icon: IconNode, title: string, open: () => void) =>
      html`<button @click=${open}><icon-font .icon=${icon}></icon-font>${title}</button>`;
    return html`
      <div class="card">
        ${entry(recordIcon, '办卡记录', () => openRecordPage('0'))}
        ${entry(warningIcon, '挂失记录', () => openRecordPage('1'))}
        ${entry(walletIcon, '公交卡充值', recharge)}
      </div>
      <div class="card">
        ${applications.map(
          ({ type, title, needs }) => html`<button @click=${() => openApplyPage(type)}>
            <icon-font
              .icon=${type === LOSS ? refreshIcon : cardIcon}
              style="color: ${type === LOSS ? '' : cardKinds[type].colour}"
            ></icon-font>
            ${title}<span class="needs third">${needs}</span>
          </button>`,
        )}
        <div class="more third"><icon-font .icon=${moreIcon}></icon-font>敬请期待</div>
      </div>
    `;
  }
}
