import { css } from 'lit';

/** An iPhone zooms in on a field with smaller letters, even when nobody sees it. */
export const fieldStyles = css`
  @supports (-webkit-touch-callout: none) {
    input,
    select,
    textarea,
    [contenteditable] {
      font-size: max(16px, 1em) !important;
    }
  }
`;
