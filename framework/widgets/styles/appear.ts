import { css } from 'lit';

/** Lets a word fade in after a moment: what is quickly here needs none. */
export const appear = css`
  .appear {
    animation: appear 0.2s 0.3s backwards;
  }
  @keyframes appear {
    from {
      opacity: 0;
    }
  }
`;
