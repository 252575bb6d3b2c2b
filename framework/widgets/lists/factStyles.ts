import { css } from 'lit';

/** For a dl that tells labels and values of one thing. A long value takes more lines, so that it can be read whole. */
export const factStyles = css`
  dl {
    display: grid;
    grid-template-columns: auto minmax(0, 1fr);
    gap: calc(20 * var(--px)) calc(40 * var(--px));
    margin: 0;
    padding: calc(30 * var(--px));
    font-size: calc(30 * var(--px));
  }
  dt {
    color: var(--text-second);
  }
  dd {
    margin: 0;
    text-align: right;
    white-space: pre-line;
    overflow-wrap: anywhere;
  }
`;
