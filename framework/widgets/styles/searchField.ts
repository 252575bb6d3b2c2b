import { css } from 'lit';

/** The look of every field that searches, and of every button that leads to one. It is as high as a title bar. */
export const searchField = css`
  .search-field {
    box-sizing: border-box;
    display: flex;
    align-items: center;
    gap: 8px;
    width: 100%;
    height: 44px;
    padding: 0 12px;
    /* Lower than what a finger may hit. */
    border: solid transparent;
    border-width: 5px 0;
    border-radius: 17px / 22px;
    font-size: 15px;
    color: var(--text-second);
    background: var(--page) padding-box;
  }
  .search-field > icon-font {
    font-size: 18px;
  }
`;
