import { html } from 'lit';
import { customElement, state } from 'lit/decorators.js';
import type { PlaceRow } from '../../domain/bus/search/places';
import { SearchView } from '../../domain/bus/search/SearchView';
import { positionIcon } from '../../framework/widgets/icons/icons';

/** Searches a place, or takes the one where the user is. */
@customElement('place-view')
export class PlaceView extends SearchView<PlaceRow> {
  chooseOwnPosition!: () => Promise<void>;

  @state() private locating = false;

  private async locate(): Promise<void> {
    this.locating = true;
    await this.chooseOwnPosition();
    this.locating = false;
  }

  protected override renderAboveRows() {
    return html`<list-row
      arrow
      class="first"
      .icon=${positionIcon}
      label="我的位置"
      value=${this.locating ? '正在定位...' : ''}
      @click=${this.locate}
    ></list-row>`;
  }
}
