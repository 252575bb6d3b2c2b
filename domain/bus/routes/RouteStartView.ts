import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import type { IconNode } from 'lucide';
import { withValues } from '../../../framework/runtime/withValues';
import { citySkin } from '../../../framework/widgets/styles/citySkin';
import '../../../framework/widgets/icons/IconFont';
import {
  addIcon,
  deleteIcon,
  editIcon,
  homeIcon,
  moreIcon,
  placeIcon,
  searchIcon,
  starIcon,
  workIcon,
} from '../../../framework/widgets/icons/icons';
import '../../../framework/widgets/lists/ListRow';
import { tapStyles } from '../../../framework/widgets/styles/tapStyles';
import '../../../framework/widgets/buttons/XTapButton';
import { ActionSheet } from '../../../framework/widgets/dialogs/ActionSheet';
import { OWN_POSITION, type Way } from './Way';
import './WayFields';
import type { ChosenPlace } from './chosenPlace';
import type { SavedAddress } from './editedSavedAddress';
import { hasPlace } from './savedAddresses';

export interface RouteStartActions {
  choosePlace(which: keyof Way): void;
  swapPlaces(): void;
  search(): void;
  plan(way: Way): void;
  goTo(address: SavedAddress): void;
  addAddress(): void;
  moveAddress(address: SavedAddress): void;
  renameAddress(address: SavedAddress): void;
  deleteAddress(address: SavedAddress): void;
  clearHistory(): void;
}

const ICONS: Record<string, IconNode> = { 回家: homeIcon, 上班: workIcon };

/** Where does the user want to go? New places above, then those of every day and the ways of late. */
@customElement('route-start-view')
export class RouteStartView extends LitElement {
  static override styles = [
    citySkin,
    tapStyles,
    css`
      .search {
        margin: calc(10 * var(--px)) calc(30 * var(--px)) calc(30 * var(--px));
      }
      .row {
        position: relative;
        display: flex;
        align-items: center;
        font-size: calc(30 * var(--px));
      }
      .row:not(:first-child)::before {
        content: "";
        position: absolute;
        top: 0;
        right: 0;
        left: calc(30 * var(--px));
        border-top: var(--hairline) solid var(--line);
      }
      /* A short name stands whole beside a long one. */
      .row button {
        flex: 1;
        display: grid;
        grid-auto-columns: minmax(0, auto);
        grid-auto-flow: column;
        align-items: center;
        justify-content: flex-start;
        gap: calc(20 * var(--px));
        min-height: calc(104 * var(--px));
        padding: 0 calc(30 * var(--px));
      }
      .row button icon-font {
        color: var(--blue);
      }
      .row b {
        font-weight: 500;
      }
      .row i {
        font-style: normal;
        color: var(--text-second);
      }
      .row .past {
        color: var(--text-second);
      }
      .row .more {
        margin-right: calc(10 * var(--px));
        color: var(--text-second);
      }
      .add {
        color: var(--dark-blue);
      }
    `,
  ];

  actions!: RouteStartActions;

  @property({ attribute: false }) start?: ChosenPlace = OWN_POSITION;
  @property({ attribute: false }) end?: ChosenPlace;
  @property() startHint = '输入出发地';
  /** The host's title bar has the button "搜索". */
  @property({ type: Boolean }) searchesAbove = false;
  @property({ type: Boolean }) locating = false;
  @property({ attribute: false }) addresses: readonly SavedAddress[] = [];
  @property({ attribute: false }) history: readonly Way[] = [];

  private showMore(address: SavedAddress): void {
    const { actions } = this;
    withValues(new ActionSheet(), {
      label: address.name || address.address,
      actions: [
        { icon: editIcon, text: '自定义名称', act: () => actions.renameAddress(address) },
        { icon: placeIcon, text: '重新设置地址', act: () => actions.moveAddress(address) },
        { icon: deleteIcon, text: '删除地址', act: () => actions.deleteAddress(address) },
      ],
    }).showOverlay();
  }

  private readonly renderAddress = (address: SavedAddress) => {
    const icon = ICONS[address.default] ?? starIcon;
    if (!hasPlace(address)) {
      return html`<list-row
        arrow
        .icon=${icon}
        label=${address.default}
        value=${address.text}
        @click=${() => this.actions.moveAddress(address)}
      ></list-row>`;
    }
    return html`<div class="row">
      <button @click=${() => this.actions.goTo(address)}>
        <icon-font .icon=${icon}></icon-font>
        ${address.name && html`<b class="cut">${address.name}</b>`}
        <span class="cut ${address.name ? 'second' : ''}">${address.address}</span>
      </button>
      <icon-font
        class="more"
        label="管理${address.name || address.address}"
        .icon=${moreIcon}
        @click=${() => this.showMore(address)}
      ></icon-font>
    </div>`;
  };

  private readonly renderWay = (way: Way) => html`<div class="row">
    <button @click=${() => this.actions.plan(way)}>
      <icon-font class="past" .icon=${searchIcon}></icon-font>
      <span class="cut">${way.start.name}</span><i>→</i><span class="cut">${way.end.name}</span>
    </button>
  </div>`;

  private renderSearch() {
    return html`<x-tap-button class="search" @click=${() => this.actions.search()}>搜索</x-tap-button>`;
  }

  private renderHistory() {
    if (!this.history.length) return nothing;
    return html`
      <h2>搜索历史</h2>
      <div class="card">${this.history.map(this.renderWay)}</div>
      <x-tap-button kind="text" @click=${() => this.actions.clearHistory()}>清空历史搜索</x-tap-button>
    `;
  }

  override render() {
    const { actions } = this;
    return html`
      <div class="card">
        <way-fields
          .start=${this.start}
          .end=${this.end}
          startHint=${this.startHint}
          ?locating=${this.locating}
          @choose-place=${({ detail }: CustomEvent<keyof Way>) => actions.choosePlace(detail)}
          @swap-places=${() => actions.swapPlaces()}
        ></way-fields>
        ${this.searchesAbove ? nothing : this.renderSearch()}
      </div>
      <div class="card">
        ${this.addresses.map(this.renderAddress)}
        <list-row
          arrow
          class="add"
          .icon=${addIcon}
          label="添加地点"
          @click=${() => actions.addAddress()}
        ></list-row>
      </div>
      ${this.renderHistory()}
    `;
  }
}
