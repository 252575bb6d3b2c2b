import { css } from 'lit';

/** A notice to read: its title, when it came, and the text with the class "content". */
export const noticeStyles = css`
  h1 {
    margin: 0;
    font-size: calc(34 * var(--px));
    font-weight: 600;
  }
  time {
    display: block;
    margin: calc(12 * var(--px)) 0 calc(30 * var(--px));
  }
  .content {
    font-size: calc(30 * var(--px));
    line-height: 1.7;
    overflow-wrap: anywhere;
  }
`;
