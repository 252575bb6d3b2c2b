import { html } from 'lit';
import { ref } from 'lit/directives/ref.js';
import '../../framework/widgets/dialogs/ActionSheet';
import '../../framework/widgets/dialogs/BasePopupWindow';
import '../../framework/widgets/dialogs/FadePanel';
import { deleteIcon, editIcon, placeIcon, routeIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/lists/ListRow';
import type { MyDialogOverlay } from '../../framework/widgets/dialogs/MyDialogOverlay';
import '../../framework/widgets/dialogs/PopupWindow';
import '../../domain/checkout/TryPointDialog';
import '../../domain/points/TaskDialogModule';
import '../../framework/widgets/buttons/XTapButton';
import type { Section } from './Section';

const examples = {
  'my-dialog-overlay': html`<my-dialog-overlay label="路线" maskTapHides>
    <div class="card">
      <list-row .icon=${routeIcon} label="从这里出发" arrow></list-row>
      <list-row .icon=${placeIcon} label="到这里去" arrow></list-row>
    </div>
  </my-dialog-overlay>`,
  'popup-window': html`<popup-window label="店铺优惠券" maskTapHides>
    <list-row label="满100元减10元" value="去使用" arrow></list-row>
    <list-row label="满200元减25元" value="去使用" arrow></list-row>
    <x-tap-button slot="foot">确定</x-tap-button>
  </popup-window>`,
  'popup-window centerContent': html`<popup-window label="您的幸运号码为：" centerContent maskTapHides>
    <p class="inside lucky">10000023</p>
  </popup-window>`,
  'base-popup-window': html`<base-popup-window label="试豆抵价" maskTapHides>
    <div class="inside">
      <p class="second">当前试豆数:30</p>
      <p class="lucky">2元</p>
      <x-tap-button>确认抵价</x-tap-button>
    </div>
  </base-popup-window>`,
  'try-point-dialog': html`<try-point-dialog></try-point-dialog>`,
  'action-sheet': html`<action-sheet
    label="东湖花园"
    .actions=${[
      { icon: editIcon, text: '自定义名称', act() {} },
      { icon: deleteIcon, text: '删除地址', act() {} },
    ]}
  ></action-sheet>`,
  'fade-panel': html`<fade-panel label="领取成功" maskTapHides>
    <div class="card inside got"><b>领取成功</b><br /><span class="third">点击空白处关闭</span></div>
  </fade-panel>`,
  'task-dialog-module': html`<task-dialog-module
    label="恭喜您完成新手任务：绑定公交卡"
    points="20"
  ></task-dialog-module>`,
};

/** Shows how the popup in a frame lies over a page, without a hold on this one. */
const showInFrame = (frame?: Element) =>
  requestAnimationFrame(() => {
    const dialog = frame?.firstElementChild?.shadowRoot?.querySelector('dialog');
    dialog?.setAttribute('open', '');
    dialog?.classList.add('up');
  });

const show = ({ currentTarget }: Event) =>
  ((currentTarget as Element).nextElementSibling as MyDialogOverlay).showOverlay();

export const popups: Section = {
  title: '弹窗',
  content: html`
    <style>
      .example {
        display: flex;
        align-items: end;
        margin-top: calc(10 * var(--px));
      }
      .example > x-tap-button {
        margin: 0 0 calc(-34 * var(--px)) auto;
      }
      .frame {
        height: calc(540 * var(--px));
      }
      .frame > * {
        position: absolute;
        inset: 0;
      }
      .lucky {
        padding: calc(20 * var(--px));
        text-align: center;
        font-size: calc(48 * var(--px));
      }
      .card.got {
        padding: calc(50 * var(--px)) calc(80 * var(--px));
        text-align: center;
      }
    </style>
    ${Object.entries(examples).map(
      ([tag, popup]) => html`
        <div class="example">
          <h3>${tag}</h3>
          <x-tap-button small kind="text" @click=${show}>打开</x-tap-button>
          ${popup}
        </div>
        <div class="card screen frame" inert ${ref(showInFrame)}>${popup}</div>
      `,
    )}
  `,
};
