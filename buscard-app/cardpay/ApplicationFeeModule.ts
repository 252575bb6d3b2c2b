import { customElement } from 'lit/decorators.js';
import type { ApplicationFee } from '../../contract/applications';
import { amountRows } from '../../domain/cards/amountRows';
import type { Sent } from '../../framework/server/sent';
import { AskedPart } from '../../framework/widgets/forms/AskedPart';

/** What an application costs. */
@customElement('application-fee-module')
export class ApplicationFeeModule extends AskedPart<Sent<ApplicationFee>> {
  protected override readonly renderAnswer = (fee: Sent<ApplicationFee>) => amountRows(fee);
}
