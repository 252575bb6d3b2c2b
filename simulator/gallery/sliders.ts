import { html } from 'lit';
import '../../framework/widgets/CacheImage';
import '../../framework/widgets/XSlideBar';
import '../../framework/widgets/ZSlider';
import type { Section } from './Section';

const pictures = (...names: string[]) =>
  names.map((name) => html`<cache-image src="/city-pictures/690x300/${name}.svg" alt=${name}></cache-image>`);

export const sliders: Section = {
  title: '滑动',
  content: html`
    <style>
      z-slider cache-image {
        width: 100%;
        height: calc(300 * var(--px));
      }
      .headline,
      .slides {
        padding: 0 calc(30 * var(--px));
        line-height: calc(104 * var(--px));
        background: var(--card);
      }
      x-slide-bar + x-slide-bar .slides {
        border-top: var(--hairline) solid var(--line);
      }
    </style>
    <h2>自动播放，循环</h2>
    <z-slider class="card" label="广告" loop interval="5000">${pictures('夏日乘车', '周末出游')}</z-slider>
    <h2>商品图片</h2>
    <z-slider class="card" label="商品图片" indicator="number">${pictures('茶杯', '雨伞', '背包')}</z-slider>
    <h2>头条</h2>
    <z-slider class="card" label="头条" vertical loop interval="3000" indicator="none">
      <div class="headline cut">今日起12路、36路因道路施工临时改道</div>
      <div class="headline cut">新能源公交车上线，乘车更安静</div>
      <div class="headline cut">国庆假期公交延长运营一小时</div>
    </z-slider>
    <h2>左滑</h2>
    <div class="card">
      <x-slide-bar><div class="slides">公交卡 0012 3456 7890</div></x-slide-bar>
      <x-slide-bar action="解绑"><div class="slides">公交卡 0012 3456 7891</div></x-slide-bar>
    </div>
  `,
};
