import { html, render } from 'lit';
import { luckyNumbers } from '../../contract/draws';
import '../../domain/trials/LuckyNumbers';
import { withValues } from '../../framework/runtime/withValues';
import { post } from '../../framework/server/post';
import { texts } from '../../framework/server/sent';
import { PopupWindow } from '../../framework/widgets/dialogs/PopupWindow';

/** Shows the user's lucky numbers in an issue. */
export async function showNumbers(issue: { LUCK_SKU_ID: string; ISSUE: string }): Promise<void> {
  const mine = await post(luckyNumbers, issue, { cancelPrevious: true });
  if (!mine) return;
  const popup = withValues(new PopupWindow(), { label: '您的幸运号码为：', maskTapHides: true });
  render(
    html`<lucky-numbers
      style="padding: calc(30 * var(--px))"
      .numbers=${texts(mine.LUCK_NOS)}
    ></lucky-numbers>`,
    popup,
  );
  await popup.showCentered();
}
