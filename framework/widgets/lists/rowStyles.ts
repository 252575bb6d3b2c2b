import { css } from 'lit';

/** What the rows of a card have in common. Rows draw the hairline between them themselves. */
export const rowStyles = css`
  :host {
    position: relative;
    display: flex;
    align-items: center;
    outline: none;
    font-size: calc(30 * var(--px));
    background: var(--card);
  }
  .row {
    box-sizing: border-box;
    display: flex;
    flex: 1;
    align-items: center;
    gap: calc(20 * var(--px));
    min-width: 0;
    min-height: calc(104 * var(--px));
    margin-left: calc(30 * var(--px));
    padding-right: calc(30 * var(--px));
  }
  :host(:not(:first-child))::before {
    content: '';
    position: absolute;
    top: 0;
    right: 0;
    left: calc(30 * var(--px));
    border-top: var(--hairline) solid var(--line);
  }
  .icon {
    color: var(--blue);
  }
  .label {
    flex: none;
    max-width: 65%;
    overflow: hidden;
    text-overflow: ellipsis;
    white-space: nowrap;
  }
`;
