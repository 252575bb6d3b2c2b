import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { BigBottomButton } from './BigBottomButton';
import '../styles/theme.css';

test('only a tap on the button counts, not one on the bar around it', async () => {
  const button = new BigBottomButton();
  button.textContent = '提交';
  const onClick = vi.fn();
  button.addEventListener('click', onClick);
  document.body.append(button);
  await button.updateComplete;

  const bar = button.renderRoot.querySelector('bottom-bar')!.shadowRoot!.querySelector('div')!;
  await userEvent.click(bar, { position: { x: 5, y: 5 } });
  expect(onClick).not.toHaveBeenCalled();
  await userEvent.click(bar);
  expect(onClick).toHaveBeenCalledTimes(1);
});
