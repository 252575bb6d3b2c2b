import { css, html } from 'lit';
import { customElement } from 'lit/decorators.js';
import '../../../framework/widgets/icons/IconFont';
import { busIcon, placeIcon } from '../../../framework/widgets/icons/icons';
import type { BusRow } from './busFindings';
import { type SearchRow, SearchView } from './SearchView';

/** Leads to a longer list. */
export interface MoreRow extends SearchRow {
  /** The page that shows it. */
  more: string;
}

/** Searches lines and stations at once. */
@customElement('bus-search-view')
export class BusSearchView extends SearchView<BusRow | MoreRow> {
  static override styles = [
    SearchView.styles,
    css`
      .hint {
        padding: calc(160 * var(--px)) 0;
        text-align: center;
        line-height: 2;
        color: var(--text-second);
      }
      .hint icon-font {
        margin: 0 calc(8 * var(--px)) 0 calc(24 * var(--px));
        font-size: calc(32 * var(--px));
      }
    `,
  ];

  override placeholder = '搜索公交线路、车站';

  protected override renderNoHistory() {
    return html`<div class="hint">
      <p>您可以搜索</p>
      <p><icon-font .icon=${busIcon}></icon-font>线路<icon-font .icon=${placeIcon}></icon-font>车站</p>
    </div>`;
  }
}
