import { html } from 'lit';
import '../../framework/widgets/ListRow';
import { MyDialogOverlay } from '../../framework/widgets/MyDialogOverlay';
import '../../framework/widgets/PopupWindow';
import type { PopupWindow } from '../../framework/widgets/PopupWindow';
import { TaskDialogModule } from '../../framework/widgets/TaskDialogModule';
import '../../framework/widgets/XTapButton';
import type { Section } from './Section';

/** Shows the dialog that stands behind the tapped button. */
const showNext = ({ currentTarget }: Event) =>
  ((currentTarget as Element).nextElementSibling as PopupWindow).showOverlay();

function showTaskDone(): void {
  const label = '恭喜您完成新手任务：绑定公交卡';
  Object.assign(new TaskDialogModule(), { points: 20, label }).showOverlay();
}

function showBare(): void {
  const overlay = Object.assign(new MyDialogOverlay(), {
    label: '领取成功',
    animation: 'fade',
    maskTapHides: true,
  });
  overlay.innerHTML = `<div style="padding: 30px 50px; border-radius: 12px; text-align: center; background: #fff">
    <b>领取成功</b><br>点击空白处关闭
  </div>`;
  overlay.showCentered();
}

export const dialogs: Section = {
  title: '弹窗',
  content: html`
    <style>
      .buttons {
        display: flex;
        flex-wrap: wrap;
        gap: 0 calc(20 * var(--px));
      }
    </style>
    <div class="card inside buttons">
      <x-tap-button small kind="outline" @click=${showNext}>底部弹窗</x-tap-button>
      <popup-window label="店铺优惠券" maskTapHides>
        <list-row label="满100元减10元" value="去使用" arrow></list-row>
        <list-row label="满200元减25元" value="去使用" arrow></list-row>
        <div class="inside"><x-tap-button>确定</x-tap-button></div>
      </popup-window>

      <x-tap-button small kind="outline" @click=${showNext}>居中弹窗</x-tap-button>
      <popup-window label="您的幸运号码为：" centerContent>
        <p class="inside" style="text-align: center; font-size: calc(44 * var(--px))">10000023</p>
      </popup-window>

      <x-tap-button small kind="outline" @click=${showTaskDone}>任务完成</x-tap-button>
      <x-tap-button small kind="outline" @click=${showBare}>自定内容</x-tap-button>
    </div>
  `,
};
