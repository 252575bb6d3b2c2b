import { css } from 'lit';

/** The look of what tells which slide is shown. */
export const zSliderIndicatorRecSkin = css`
  .dots,
  .number {
    position: absolute;
    bottom: calc(16 * var(--px));
    pointer-events: none;
  }
  .dots {
    left: 0;
    right: 0;
    display: flex;
    justify-content: center;
    gap: calc(10 * var(--px));
  }
  .dots i {
    width: calc(14 * var(--px));
    height: calc(6 * var(--px));
    border-radius: calc(3 * var(--px));
    background: var(--card);
    box-shadow: 0 0 1px rgb(0 0 0 / 40%);
    opacity: 0.6;
  }
  .dots .on {
    width: calc(28 * var(--px));
    opacity: 1;
  }
  /* In the middle: at the sides it would slip under what a page lays over the corners of its pictures. */
  .number {
    left: 50%;
    transform: translateX(-50%);
    padding: 0 calc(18 * var(--px));
    border-radius: calc(20 * var(--px));
    line-height: calc(40 * var(--px));
    font-size: calc(22 * var(--px));
    color: #fff;
    background: rgb(0 0 0 / 60%);
  }
`;
