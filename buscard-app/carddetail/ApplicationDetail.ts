import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/lists/ListRow';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import type { Application } from './Application';

/** All that is known of an application for a card. A tap on its button fires "pay". */
@customElement('application-detail')
export class ApplicationDetail extends LitElement {
  static override styles = [
    citySkin,
    css`
      x-tap-button {
        margin-right: calc(30 * var(--px));
      }
      /* Texts that people have written are shown to their end. */
      .long {
        display: block;
        padding: calc(9 * var(--px)) 0;
        white-space: pre-line;
        overflow-wrap: anywhere;
      }
      .inside {
        padding-top: calc(10 * var(--px));
      }
    `,
  ];

  @property({ attribute: false }) application!: Application;

  override render() {
    const { application } = this;
    const { state } = application;
    return html`
      <list-row compact label="卡类型" value=${application.cardName}></list-row>
      <list-row compact label="当前状态">
        <span style="color: ${state?.colour}">${state?.word}</span>
        ${
          application.isUnpaid
            ? html`<x-tap-button slot="end" small @click=${this.pay}>去支付</x-tap-button>`
            : nothing
        }
      </list-row>
      ${
        application.hasFailed
          ? html`<list-row compact label="失败原因">
              <span class="long">${application.failReason}</span>
            </list-row>`
          : nothing
      }
      <list-row compact label="物流单号" value=${application.logisticsNo}></list-row>
      <list-row compact label="订单编号" value=${application.orderNo}></list-row>
      <list-row compact label="创建时间" value=${application.date}></list-row>
      <list-row compact label="个人信息">
        <span class="long">${application.person.join('\n')}</span>
      </list-row>
      <list-row compact label="充值金额" value=${application.recharge}></list-row>
      <list-row compact label="卡押金" value=${application.deposit}></list-row>
      <list-row compact label="邮费" value=${application.postage}></list-row>
      <div class="inside">
        <p class="second">收卡地址</p>
        <p class="long">${application.address}</p>
      </div>
    `;
  }

  private pay(): void {
    this.dispatchEvent(new Event('pay'));
  }
}
