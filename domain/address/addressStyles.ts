import { css } from 'lit';

/** Who gets something, and the mark of the address that is used when nobody chooses. */
export const addressStyles = css`
  .who {
    display: flex;
    align-items: center;
    gap: calc(16 * var(--px));
    font-size: calc(34 * var(--px));
  }
  .default {
    flex: none;
    padding: 0 calc(10 * var(--px));
    border-radius: calc(6 * var(--px));
    font-size: calc(24 * var(--px));
    color: var(--dark-blue);
    background: var(--pale-blue);
  }
`;
