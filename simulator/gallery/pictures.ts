import { html } from 'lit';
import '../../framework/widgets/CacheImage';
import '../../framework/widgets/PhotoPicker';
import type { Section } from './Section';

export const pictures: Section = {
  title: '图片',
  content: html`
    <style>
      .pictures {
        display: flex;
        gap: calc(20 * var(--px));
      }
      .pictures cache-image {
        width: calc(160 * var(--px));
        height: calc(160 * var(--px));
        border-radius: calc(12 * var(--px));
      }
    </style>
    <div class="card inside pictures">
      <cache-image src="/city-pictures/300x300/茶杯.svg" alt="茶杯"></cache-image>
      <cache-image src="null"></cache-image>
      <cache-image src="/city-pictures/missing" substitute="/city-pictures/300x300/头像.svg"></cache-image>
    </div>
    <div class="card inside">
      <photo-picker .pick=${async () => ['/phone/photos/bus.jpg']}></photo-picker>
    </div>
  `,
};
