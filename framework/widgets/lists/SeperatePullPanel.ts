import { css, html, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { PagedRows, type PageProvider, type RowRenderer } from './PagedRows';
import { SPullPanel } from './SPullPanel';
import './TitleDivideLine';

/** A list that goes on with recommended goods, two in a row, when it has come to its end. */
@customElement('seperate-pull-panel')
export class SeperatePullPanel<Item, Goods> extends SPullPanel<Item> {
  static override styles = [
    SPullPanel.styles,
    css`
      .recommended {
        padding-bottom: 1px;
        background: var(--card);
      }
    `,
  ];

  private readonly recommendedRows = new PagedRows<Goods>();

  /** Stands above the goods. */
  @property() recommendTitle = '';
  @property({ type: Boolean }) recommendDisabled = false;

  set recommendProvider(pageProvider: PageProvider<Goods>) {
    this.recommendedRows.pageProvider = pageProvider;
  }

  set recommendRow(row: RowRenderer<Goods>) {
    this.recommendedRows.row = row;
  }

  protected override get lists() {
    return this.recommendDisabled ? super.lists : [...super.lists, this.recommendedRows];
  }

  override connectedCallback(): void {
    super.connectedCallback();
    this.recommendedRows.slot = 'recommended';
    this.recommendedRows.toggleAttribute('grid', true);
    this.append(this.recommendedRows);
  }

  protected override renderBelow() {
    if (this.recommendDisabled || this.recommendedRows.isEmpty) return nothing;
    return html`<div class="recommended">
      <title-divide-line>${this.recommendTitle}</title-divide-line>
      <slot name="recommended"></slot>
    </div>`;
  }
}
