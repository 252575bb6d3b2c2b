import { css } from 'lit';

/**
 * A word for a wait. The page begins with it, but pale: it grows clear when the wait takes longer than a moment, and does
 * not flash when it doesn't.
 */
export const appear = css`
  .appear {
    animation: appear 0.2s 0.3s backwards;
  }
  @keyframes appear {
    from {
      opacity: 0.4;
    }
  }
`;
