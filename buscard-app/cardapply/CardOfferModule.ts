import { html } from 'lit';
import { customElement, state } from 'lit/decorators.js';
import { amountRows, totalOf } from '../../domain/cards/amountRows';
import { shortYuanText } from '../../framework/runtime/texts/money';
import { fen } from '../../framework/server/sent';
import { AskedPart } from '../../framework/widgets/forms/AskedPart';
import { applyChoice, areasOf, type CardChoice, type CardOffer } from './CardOffer';
import '../../framework/widgets/forms/ChooseModule';
import type { ChooseEvent } from '../../framework/widgets/forms/ChooseModule';

const AREAS = ['市区', '周边'];

/** "50元" */
const amountName = (yuan: unknown) => `${shortYuanText(fen(yuan))}元`;

const schools = [
  [1, '小学'],
  [2, '初中'],
  [3, '高中'],
] as const;

/** What there is to choose for a new card, and what it costs with these choices. */
@customElement('card-offer-module')
export class CardOfferModule extends AskedPart<CardOffer> {
  @state() private choice: CardChoice = { rentsBike: false, school: 1 };

  /** What is chosen, and what that costs. */
  get chosen() {
    return applyChoice(this.answer!, this.choice);
  }

  /** Whether that is nothing. A city that names no costs may still want some. */
  get isFree(): boolean {
    return this.answer!.isPriced && totalOf(this.chosen.fee) === 0;
  }

  private renderRow<Key extends keyof CardChoice>(
    label: string,
    key: Key,
    options: readonly (readonly [CardChoice[Key], string])[],
    chosen: CardChoice[Key],
  ) {
    if (!options.length) return '';
    return html`<choose-module
      label=${label}
      .options=${options}
      .chosen=${chosen}
      @choose=${({ detail }: ChooseEvent<CardChoice[Key]>) => {
        this.choice = { ...this.choice, [key]: detail };
      }}
    ></choose-module>`;
  }

  protected override renderAnswer(offer: CardOffer) {
    const { rentsBike, school } = this.choice;
    const { request, fee } = applyChoice(offer, this.choice);
    const amounts = offer.rechargeAmounts.map((amount) => [amount, amountName(amount)] as const);
    const areas = areasOf(offer).map(
      (area) => [area, `${AREAS[area]}(${amountName(offer.postage[area])})`] as const,
    );
    const bike = [
      [false, '不租赁'],
      [true, offer.bikeDeposit ? `租赁(${amountName(offer.bikeDeposit)})` : '租赁'],
    ] as const;
    return html`
      <div class="card">
        ${this.renderRow('充值金额', 'rechargeAmount', amounts, request.RECHARGE_AMOUNT)}
        ${this.renderRow('邮寄', 'area', areas, request.POSTAGE)}
        ${this.renderRow('自行车租赁', 'rentsBike', bike, rentsBike)}
        ${this.renderRow('学生阶段', 'school', offer.asksSchool ? schools : [], school)}
      </div>
      ${offer.isPriced ? html`<div class="card">${amountRows(fee, shortYuanText)}</div>` : ''}
    `;
  }
}
