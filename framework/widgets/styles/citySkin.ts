import { css } from 'lit';
import { fieldStyles } from './fieldStyles';

/** The shared look of page views: cards and the texts in them. Take it first into a view's styles. */
export const citySkin = css`
  ${fieldStyles}
  :host {
    display: block;
  }
  h2,
  p {
    margin: 0;
  }
  /* Rows, or content of one's own with the class "inside". */
  .card {
    margin: calc(20 * var(--px)) calc(30 * var(--px));
    border-radius: calc(12 * var(--px));
    overflow: hidden;
    background: var(--card);
  }
  .inside {
    padding: calc(30 * var(--px));
  }
  /* The title above a card. */
  h2 {
    margin: calc(40 * var(--px)) calc(30 * var(--px)) 0;
    font-size: calc(28 * var(--px));
    font-weight: normal;
    color: var(--text-second);
  }
  .second {
    color: var(--text-second);
  }
  .third {
    font-size: calc(24 * var(--px));
    color: var(--text-second);
  }
  .price {
    color: var(--dark-red);
  }
  /* One row, and "…" for the rest. */
  .cut {
    overflow: hidden;
    text-overflow: ellipsis;
    white-space: nowrap;
  }
`;
