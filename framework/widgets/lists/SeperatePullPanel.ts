import { html, nothing, type PropertyValues } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { withValues } from '../../runtime/withValues';
import { PagedRows, type PageProvider } from './PagedRows';
import { SPullPanel } from './SPullPanel';
import './TitleDivideLine';

/** Goods that follow a list. */
export interface Recommended<Goods> {
  /** Stands above them. */
  title: string;
  load: PageProvider<Goods>;
  row(goods: Goods): unknown;
}

/** A list that goes on with recommended goods, two in a row, when it has come to its end. */
@customElement('seperate-pull-panel')
export class SeperatePullPanel<Item, Goods> extends SPullPanel<Item> {
  private readonly recommendedRows = new PagedRows<Goods>();

  /** Without it this is a list like any other. */
  @property({ attribute: false }) recommended?: Recommended<Goods>;

  protected override get lists() {
    return this.recommended ? [...super.lists, this.recommendedRows] : super.lists;
  }

  override willUpdate(changed: PropertyValues): void {
    super.willUpdate(changed);
    if (!changed.has('recommended') || !this.recommended) return;
    const { load, row } = this.recommended;
    withValues(this.recommendedRows, { pageProvider: load, row, slot: 'recommended' });
    this.recommendedRows.toggleAttribute('grid', true);
    this.append(this.recommendedRows);
  }

  protected override renderBelow() {
    if (!this.recommended || this.recommendedRows.isEmpty) return nothing;
    return html`<div>
      <title-divide-line>${this.recommended.title}</title-divide-line>
      <slot name="recommended"></slot>
    </div>`;
  }
}
