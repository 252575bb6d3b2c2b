import { css } from 'lit';

/** The name of goods at the head of their page, with a tag before or behind it. */
export const goodsHeadStyles = css`
  h1 {
    margin: calc(10 * var(--px)) 0;
    overflow-wrap: anywhere;
    font-size: calc(34 * var(--px));
    font-weight: 600;
  }
  .tag {
    padding: 0 calc(10 * var(--px));
    border-radius: calc(6 * var(--px));
    white-space: nowrap;
    font-size: calc(22 * var(--px));
    font-weight: normal;
    line-height: calc(36 * var(--px));
    color: #fff;
    background: var(--dark-blue);
  }
`;
