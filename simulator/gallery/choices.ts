import { html } from 'lit';
import '../../framework/widgets/MyTabBar';
import '../../framework/widgets/NumUIEditor';
import '../../framework/widgets/ToggleItem';
import '../../framework/widgets/ToggleList';
import type { Section } from './Section';

const amounts = [10, 20, 50, 100, 200, 500];

export const choices: Section = {
  title: '选择',
  content: html`
    <style>
      .still {
        position: static;
      }
      .counts {
        display: flex;
        justify-content: space-between;
      }
      b {
        font-size: calc(32 * var(--px));
      }
    </style>
    <my-tab-bar class="still" .tabs=${['全部', '待付款', '待发货', '待收货', '已完成']} selected="1"></my-tab-bar>
    <h2>rows</h2>
    <div class="card">
      <toggle-list look="rows" label="反馈类型">
        <toggle-item selected>线路问题</toggle-item>
        <toggle-item>司机服务</toggle-item>
        <toggle-item>车辆卫生</toggle-item>
      </toggle-list>
    </div>
    <h2>chips</h2>
    <div class="card inside">
      <toggle-list look="chips" label="颜色">
        ${['雾白', '湖蓝', '薄荷绿', '石墨黑'].map(
          (name, index) => html`<toggle-item ?selected=${index === 1}>${name}</toggle-item>`,
        )}
      </toggle-list>
    </div>
    <h2>buttons</h2>
    <div class="card inside">
      <toggle-list look="buttons" label="充值金额">
        ${amounts.map(
          (amount) => html`<toggle-item .value=${amount} ?selected=${amount === 50}>
            <b>${amount}元</b><span class="third">售价:${amount}元</span>
          </toggle-item>`,
        )}
      </toggle-list>
    </div>
    <h2>数量</h2>
    <div class="card inside counts">
      <num-ui-editor value="1" quota="2"></num-ui-editor>
      <num-ui-editor value="3" maximum="3"></num-ui-editor>
    </div>
  `,
};
