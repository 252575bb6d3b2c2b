/*
 * Gives forms and their fields one common look, for a component to put ahead of its own styles.
 */
import { css } from 'lit';

/**
 * The .short rule needs its !important because input:not([type]) is more specific and would
 * stretch the field again. That selector also keeps checkboxes from growing.
 */
export const fieldStyles = css`
  form {
    display: flex;
    gap: 8px;
    align-items: center;
  }
  input,
  select,
  button {
    box-sizing: border-box;
    height: 34px;
    padding: 0 12px;
    border: 1px solid rgb(60 90 110 / 18%);
    border-radius: 8px;
    font: inherit;
    color: inherit;
    background: #fff;
  }
  input:not([type]),
  select {
    flex: 1;
    min-width: 0;
  }
  .short {
    flex: 0 0 74px !important;
  }
  button {
    min-width: 92px;
    font-weight: 500;
    cursor: pointer;
  }
  button:hover {
    border-color: #28acff;
  }
  label + button {
    margin-left: auto;
  }
  label {
    display: flex;
    gap: 6px;
    align-items: center;
    min-width: 92px;
  }
  [type='checkbox'] {
    width: 16px;
    height: 16px;
    accent-color: #28acff;
  }
`;
