import { css } from 'lit';

/** A ring that turns while something is under way, as large as the text beside it. */
export const turn = css`
  .turn::before {
    content: '';
    flex: none;
    box-sizing: border-box;
    width: 0.8em;
    height: 0.8em;
    border: 2px solid currentColor;
    border-right-color: transparent;
    border-radius: 50%;
    animation: turn 0.8s linear infinite;
  }
  @keyframes turn {
    to {
      transform: rotate(1turn);
    }
  }
`;
