import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/buttons/XTapButton';
import { factStyles } from '../../framework/widgets/lists/factStyles';
import type { Application } from './Application';

/** All that is known of an application for a card. A tap on its button fires "pay". */
@customElement('application-detail')
export class ApplicationDetail extends LitElement {
  static override styles = [
    factStyles,
    css`
    .state {
      display: flex;
      align-items: center;
      justify-content: flex-end;
      gap: calc(20 * var(--px));
    }
    /* It is taller than its row. */
    x-tap-button {
      margin: calc(-20 * var(--px)) 0;
    }
    .address {
      grid-column: span 2;
      text-align: left;
    }
  `,
  ];

  @property({ attribute: false }) application!: Application;

  override render() {
    const { application } = this;
    const { state } = application;
    const row = (label: string, value: unknown) => html`<dt>${label}</dt><dd>${value}</dd>`;
    return html`<dl>
      ${row('卡类型', application.cardName)}
      <dt>当前状态</dt>
      <dd class="state" style="color: ${state?.colour}">${state?.word} ${application.isUnpaid ? html`<x-tap-button small @click=${this.pay}>去支付</x-tap-button>` : nothing}</dd>
      ${application.hasFailed ? row('失败原因', application.failReason) : nothing}
      ${row('物流单号', application.logisticsNo || '暂无')}
      ${row('订单编号', application.orderNo)}
      ${row('创建时间', application.date)}
      ${row('个人信息', application.person.join('\n'))}
      ${row('充值金额', application.recharge)}
      ${row('卡押金', application.deposit)}
      ${row('邮费', application.postage)}
      <dt>收卡地址</dt>
      <dd class="address">${application.address}</dd>
    </dl>`;
  }

  private pay(): void {
    this.dispatchEvent(new Event('pay'));
  }
}
