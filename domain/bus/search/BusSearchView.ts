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
        display: flex;
        justify-content: center;
        gap: calc(120 * var(--px));
        padding: calc(60 * var(--px));
        text-align: center;
        color: var(--text-third);
      }
      .hint icon-font {
        display: flex;
        align-items: center;
        justify-content: center;
        width: calc(120 * var(--px));
        height: calc(120 * var(--px));
        margin-bottom: calc(16 * var(--px));
        border-radius: 50%;
        font-size: calc(56 * var(--px));
        color: var(--blue);
        background: var(--card);
      }
      .hint-title {
        margin-top: calc(100 * var(--px));
        text-align: center;
        color: var(--text-third);
      }
    `,
  ];

  override placeholder = '搜索公交线路、车站';

  protected override renderNoHistory() {
    return html`
      <p class="hint-title">您可以搜索</p>
      <div class="hint">
        <div><icon-font .icon=${busIcon}></icon-font>线路</div>
        <div><icon-font .icon=${placeIcon}></icon-font>车站</div>
      </div>
    `;
  }
}
