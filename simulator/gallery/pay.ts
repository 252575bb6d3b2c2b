import { html } from 'lit';
import '../../framework/widgets/CityPayChooseModule';
import type { Section } from './Section';

export const pay: Section = {
  title: '支付方式',
  content: html`
    <div class="card">
      <city-pay-choose-module .own=${['POINTS', 'STAFFCARD', 'ALIPAY', 'WXPAY']} selected="POINTS"></city-pay-choose-module>
    </div>
  `,
};
