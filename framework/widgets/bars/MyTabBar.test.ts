import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { withValues } from '../../runtime/withValues';
import { MyTabBar } from './MyTabBar';
import '../styles/theme.css';

test('tabs share the width, and a tap selects one and tells which', async () => {
  const bar = withValues(new MyTabBar(), { tabs: ['全部', '进行中', '已揭晓'] });
  const onSelect = vi.fn();
  bar.addEventListener('tab-select', (event) => onSelect((event as CustomEvent).detail));
  document.body.replaceChildren(bar);
  await bar.updateComplete;
  const tab = page.getByRole('tab', { name: '进行中' });
  expect(tab.element().getBoundingClientRect().width).toBe(125);

  await userEvent.click(tab);
  expect(onSelect).toHaveBeenCalledWith(1);
  await expect.element(tab).toHaveAttribute('aria-selected', 'true');

  bar.highlightOnTap = false;
  await userEvent.click(page.getByRole('tab', { name: '全部' }));
  expect(onSelect).toHaveBeenLastCalledWith(0);
  await expect.element(tab).toHaveAttribute('aria-selected', 'true');
});
