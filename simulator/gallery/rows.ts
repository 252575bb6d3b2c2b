import { html } from 'lit';
import { ref } from 'lit/directives/ref.js';
import '../../framework/widgets/forms/InputRow';
import '../../framework/widgets/forms/PhoneRow';
import '../../domain/cards/ICCardModule';
import '../../domain/cards/ICCardNotice';
import { cardKinds } from '../../domain/cards/cardKinds';
import { iconNamed } from '../../framework/widgets/icons/iconNamed';
import { cardIcon, mobileIcon, smsCodeIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/buttons/KQCheckBox';
import '../../framework/widgets/lists/ListRow';
import '../../framework/widgets/lists/XSlideBar';
import '../../framework/widgets/buttons/XTapButton';
import type { Section } from './Section';

/** Slides a row open, as a finger would, once it is laid out. */
const slideOpen = (row?: Element) =>
  requestAnimationFrame(() => row?.shadowRoot?.querySelector('.row')?.scrollTo({ left: 999 }));

export const rows: Section = {
  title: '列表行',
  content: html`
    <style>
      x-slide-bar:not(:first-child) {
        border-top: var(--hairline) solid var(--line);
      }
    </style>
    <h3>list-row</h3>
    <div class="card">
      <list-row .icon=${iconNamed('icon-card')} label="我的公交IC卡" arrow></list-row>
      <list-row .icon=${iconNamed('icon-custmerservice')} label="客服" value="0000-12345" arrow></list-row>
      <list-row .icon=${iconNamed('icon-aboutus')} label="关于我们" arrow></list-row>
      <list-row .icon=${iconNamed('icon-setting')} label="设置" arrow></list-row>
    </div>
    <h2>个人信息</h2>
    <div class="card">
      <list-row label="手机号码" value="138****1234"></list-row>
      <list-row label="所在地区" value="云州省泓岭市东湖区湖滨街道望湖社区春晓路" arrow></list-row>
      <list-row label="生日" value="1992-05-21" arrow covered><input slot="end" type="date" aria-label="生日" /></list-row>
      <list-row label="设为默认地址"><kq-check-box slot="end" checked label="设为默认地址"></kq-check-box></list-row>
    </div>
    <h3>list-row compact</h3>
    <div class="card">
      <list-row compact label="订单编号" value="2024061510230001"></list-row>
      <list-row compact label="付款方式" value="微信"></list-row>
      <list-row compact label="下单时间" value="2024-06-15 10:23"></list-row>
      <list-row compact label="商品合计"><span class="price">￥9.90</span></list-row>
    </div>
    <h3>input-row, phone-row</h3>
    <div class="card">
      <input-row label="姓名" placeholder="请输入真实姓名" value="林小满"></input-row>
      <phone-row .icon=${mobileIcon} placeholder="请输入手机号码"></phone-row>
      <input-row .icon=${smsCodeIcon} type="tel" maxlength="6" placeholder="请输入短信验证码" value="2580">
        <x-tap-button small kind="outline">获取验证码</x-tap-button>
      </input-row>
      <input-row label="详细地址" lines="2" placeholder="街道、楼号、门牌"></input-row>
      <input-row lines="3" maxlength="300" counted placeholder="说说您的想法"></input-row>
    </div>
    <h3>x-slide-bar</h3>
    <div class="card">
      <x-slide-bar><list-row .icon=${cardIcon} label="0012 3456 7890"></list-row></x-slide-bar>
      <x-slide-bar action="解绑" ${ref(slideOpen)}>
        <list-row .icon=${cardIcon} label="0012 3456 7891"></list-row>
      </x-slide-bar>
    </div>
    <h3>ic-card-module, ic-card-notice</h3>
    <div class="card"><ic-card-notice></ic-card-notice></div>
    ${Object.values(cardKinds).map(
      (kind) => html`<div class="card">
        <ic-card-module .card=${{ kind, number: '0012345678', balance: '32.50' }}></ic-card-module>
      </div>`,
    )}
  `,
};
