import { css } from 'lit';

/**
 * For a list with look="groups": titles, and the rows below each in one card, whatever pages they came with. The row that
 * begins a group brings the title along, an h2: it sees by the item before it that a month or the like has ended.
 */
export const groupStyles = css`
  [look='groups'] h2 {
    display: flex;
    justify-content: space-between;
    gap: calc(20 * var(--px));
    background: none;
  }
  [look='groups'] paged-rows > :not(h2, list-row) {
    display: block;
  }
  [look='groups'] paged-rows > :not(h2) {
    margin: 0 calc(30 * var(--px));
    overflow: hidden;
    background: var(--card);
  }
  [look='groups'] paged-rows > :not(h2) + :not(h2) {
    border-top: var(--hairline) solid var(--line);
  }
  [look='groups'] paged-rows > h2 + :not(h2) {
    margin-top: calc(20 * var(--px));
    border-radius: calc(12 * var(--px)) calc(12 * var(--px)) 0 0;
  }
  /* Browsers that don't know :has() round the last group only. */
  [look='groups'] paged-rows > :is(:last-child, :has(+ h2)) {
    border-bottom-right-radius: calc(12 * var(--px));
    border-bottom-left-radius: calc(12 * var(--px));
  }
`;
