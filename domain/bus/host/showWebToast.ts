let shown: HTMLElement | undefined;

/** A toast for browsers, which have none: one second above the buttons at the bottom of the screen. */
export async function showWebToast(text: string): Promise<void> {
  shown?.remove();
  const toast = document.createElement('div');
  toast.textContent = text;
  toast.setAttribute('role', 'status');
  toast.style.cssText = `position: fixed; z-index: 1000; bottom: calc(168 * var(--px)); left: 20%; width: 60%;
    box-sizing: border-box; padding: calc(20 * var(--px)); border-radius: calc(12 * var(--px));
    text-align: center; color: #fff; background: rgb(0 0 0 / 70%); pointer-events: none;`;
  shown = toast;
  document.body.append(toast);
  await new Promise((done) => setTimeout(done, 1000));
  toast.remove();
}
