import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/icons/IconFont';
import { successIcon, truckIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/lists/StepList';
import type { Tracking } from './Tracking';

/** A parcel: whether it has arrived, who carries it, and its way so far. */
@customElement('tracking-module')
export class TrackingModule extends LitElement {
  static override styles = css`
    header {
      padding: calc(30 * var(--px));
      border-bottom: var(--hairline) solid var(--line);
    }
    h1 {
      display: flex;
      align-items: center;
      gap: calc(16 * var(--px));
      margin: 0 0 calc(20 * var(--px));
      font-size: calc(34 * var(--px));
      color: var(--dark-blue);
    }
    icon-font {
      font-size: calc(48 * var(--px));
      color: var(--blue);
    }
    p {
      margin: 0;
      line-height: calc(48 * var(--px));
      color: var(--text-second);
      overflow-wrap: anywhere;
    }
    .number {
      user-select: text;
      -webkit-user-select: text;
    }
    a {
      display: inline-block;
      margin: calc(-16 * var(--px)) 0;
      padding: calc(16 * var(--px)) 0;
      color: var(--dark-blue);
      text-decoration: none;
    }
    .none {
      padding: calc(30 * var(--px));
    }
  `;

  @property({ attribute: false }) tracking!: Tracking;

  private renderState(hasArrived: boolean) {
    return html`<h1>
      <icon-font .icon=${hasArrived ? successIcon : truckIcon}></icon-font>${hasArrived ? '已签收' : '运输中'}
    </h1>`;
  }

  override render() {
    const { hasArrived, carrier, number, phone, steps } = this.tracking;
    return html`
      <header>
        ${hasArrived === undefined ? nothing : this.renderState(hasArrived)}
        <p>${carrier}</p>
        ${number ? html`<p class="number">编号：${number}</p>` : nothing}
        ${phone ? html`<p>官方电话：<a href="tel:${phone}">${phone}</a></p>` : nothing}
      </header>
      ${steps.length ? html`<step-list .steps=${steps}></step-list>` : html`<p class="none">暂无物流信息</p>`}
    `;
  }
}
