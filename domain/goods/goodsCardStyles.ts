import { css } from 'lit';

/** What small cards of goods have in common: the picture with a mark on it, and the name. */
export const goodsCardStyles = css`
  :host {
    display: block;
    min-width: 0;
    border-radius: calc(12 * var(--px));
    overflow: hidden;
    background: var(--card);
  }
  button {
    position: relative;
    display: block;
    width: 100%;
  }
  cache-image {
    display: flex;
    aspect-ratio: 1;
    width: 100%;
  }
  .mark {
    position: absolute;
    top: 0;
    left: 0;
    padding: 0 calc(12 * var(--px));
    border-bottom-right-radius: calc(12 * var(--px));
    font-size: calc(22 * var(--px));
    line-height: calc(40 * var(--px));
    color: #fff;
    background: var(--dark-blue);
  }
  .texts {
    display: block;
    padding: calc(12 * var(--px)) calc(16 * var(--px)) calc(16 * var(--px));
  }
  .name {
    display: block;
    overflow: hidden;
    text-overflow: ellipsis;
    white-space: nowrap;
  }
`;
