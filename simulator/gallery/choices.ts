import { withValues } from '../../framework/runtime/withValues';
import '../../framework/widgets/forms/InputForm';
import '../../framework/widgets/forms/InputRow';
import { html } from 'lit';
import { ProblemTypes } from '../../domain/feedback/ProblemTypes';
import '../../domain/pay/CityPayChooseModule';
import '../../framework/widgets/lists/ListRow';
import '../../framework/widgets/bars/MyTabBar';
import '../../framework/widgets/forms/ChooseModule';
import '../../framework/widgets/forms/KQListBox';
import '../../framework/widgets/forms/MyCalendar';
import '../../framework/widgets/forms/NumUIEditor';
import '../../framework/widgets/forms/PhotoPicker';
import '../../framework/widgets/bars/ScrollMenu';
import '../../framework/widgets/forms/ToggleItem';
import '../../framework/widgets/forms/ToggleList';
import '../../framework/widgets/forms/UpLoadCell';
import { cityPicture } from './cityPicture';
import type { Section } from './Section';

const amounts = [10, 20, 50, 100, 200, 500];
const categories = ['全部', '生活家居', '数码', '母婴', '食品生鲜', '美妆', '图书', '运动户外'];

const problems = ['公交到站', '乘车码', '充值支付', '其他建议'];
const problemTypes = withValues(new ProblemTypes(), {
  className: 'card inside',
  ask: async () => problems.map((name) => ({ id: name, name })),
});

export const choices: Section = {
  title: '选择',
  content: html`
    <style>
      my-tab-bar {
        position: static;
      }
      my-tab-bar,
      scroll-menu {
        margin: calc(20 * var(--px)) 0;
      }
      .amount {
        font-size: calc(32 * var(--px));
      }
    </style>
    <h3>my-tab-bar</h3>
    <my-tab-bar .tabs=${['全部', '待付款', '待发货', '待收货', '已完成']} selected="1"></my-tab-bar>
    <h3>scroll-menu</h3>
    <scroll-menu .items=${categories.map((text, id) => ({ id, text }))}></scroll-menu>
    <h3>toggle-list look="rows"</h3>
    <div class="card">
      <toggle-list look="rows" label="反馈类型">
        <toggle-item selected>线路问题</toggle-item>
        <toggle-item>司机服务</toggle-item>
        <toggle-item>车辆卫生</toggle-item>
      </toggle-list>
    </div>
    <h3>toggle-list look="chips"</h3>
    <div class="card inside">
      <toggle-list look="chips" label="颜色">
        ${['雾白', '湖蓝', '薄荷绿', '石墨黑'].map(
          (name, index) => html`<toggle-item ?selected=${index === 1}>${name}</toggle-item>`,
        )}
      </toggle-list>
    </div>
    <h3>toggle-list look="buttons"</h3>
    <div class="card inside">
      <toggle-list look="buttons" label="充值金额">
        ${amounts.map(
          (amount) => html`<toggle-item .value=${amount} ?selected=${amount === 50}>
            <span class="amount">${amount}元</span><span class="third">售价:${amount}元</span>
          </toggle-item>`,
        )}
      </toggle-list>
    </div>
    <h3>my-calendar</h3>
    <my-calendar
      class="card"
      month="2024-06"
      .bookable=${['2024-06-05', '2024-06-06', '2024-06-07', '2024-06-10']}
      .booked=${['2024-06-03', '2024-06-05']}
      .chosen=${['2024-06-06']}
    ></my-calendar>
    <h3>problem-types</h3>
    ${problemTypes}
    <h3>city-pay-choose-module</h3>
    <div class="card">
      <city-pay-choose-module
        .own=${['POINTS', 'STAFFCARD', 'ALIPAY', 'WXPAY']}
        selected="ALIPAY"
      ></city-pay-choose-module>
    </div>
    <h3>num-ui-editor</h3>
    <div class="card">
      <list-row label="限购2件"><num-ui-editor slot="end" value="1" quota="2"></num-ui-editor></list-row>
      <list-row label="库存3件"><num-ui-editor slot="end" value="3" maximum="3"></num-ui-editor></list-row>
    </div>
    <h3>choose-module, kq-list-box</h3>
    <div class="card">
      <choose-module label="乘车时段" .options=${['上午', '下午'].map((time) => [time, time])} chosen="上午">
      </choose-module>
      <kq-list-box label="乘车线路" .ask=${async () => ['1路', '2路', '机场快线'].map((id) => ({ id, name: id }))}>
      </kq-list-box>
    </div>
    <h3>input-form</h3>
    <input-form button="提交" .send=${() => new Promise((sent) => setTimeout(sent, 1000))}>
      <div class="card">
        <input-row label="联系人" placeholder="请输入" .check=${(text: string) => (text ? undefined : '请输入联系人')}>
        </input-row>
      </div>
    </input-form>
    <h3>photo-picker</h3>
    <div class="card inside">
      <photo-picker
        .photos=${[cityPicture('站牌', 300, 300)]}
        .pick=${async () => [cityPicture('车厢', 300, 300)]}
      ></photo-picker>
    </div>
    <h3>up-load-cell</h3>
    <div class="card inside">
      <up-load-cell
        label="身份证"
        invitation="点击上传身份证"
        note="本人信息面照片"
        wanted="请上传您的身份证照片"
      ></up-load-cell>
    </div>
  `,
};
