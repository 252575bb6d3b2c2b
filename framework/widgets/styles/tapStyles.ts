import { css } from 'lit';

// iOS shows :active only on pages that listen for touches.
document.addEventListener('touchstart', () => {}, { passive: true });

/** Strips the browser's look from the buttons in a widget, and lets them answer a touch at once. */
export const tapStyles = css`
  /* WebView 88 frames every widget in which something has the focus, also after a tap. */
  :host {
    outline: none;
  }
  button {
    all: unset;
    /* So many has a long text in it: a tap shows the rest. */
    --lines: 2;
    box-sizing: border-box;
    cursor: pointer;
    touch-action: manipulation;
    user-select: none;
    -webkit-user-select: none;
  }
  button:active {
    opacity: 0.55;
  }
  button:focus-visible {
    outline: 2px solid var(--blue);
    outline-offset: -2px;
    border-radius: calc(12 * var(--px));
  }
  button:disabled,
  button[aria-busy='true'] {
    cursor: default;
    opacity: 1;
  }
  /* Else a tap on the text in a disabled button counts as a tap on the text. */
  button:disabled * {
    pointer-events: none;
  }
`;
