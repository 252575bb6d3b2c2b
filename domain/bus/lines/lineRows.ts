import { css } from 'lit';

/** Makes a paged list of lines look like one card. */
export const lineRows = css`
  paged-rows {
    margin: calc(20 * var(--px)) calc(30 * var(--px));
    border-radius: calc(12 * var(--px));
    overflow: hidden;
  }
  paged-rows > :not(:first-child) {
    border-top: var(--hairline) solid var(--line);
  }
`;
