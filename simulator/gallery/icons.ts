import { html } from 'lit';
import '../../framework/widgets/IconFont';
import * as all from '../../framework/widgets/icons';
import type { Section } from './Section';

export const icons: Section = {
  title: '图标',
  content: html`
    <style>
      .icons {
        display: grid;
        grid-template-columns: repeat(4, 1fr);
        gap: calc(30 * var(--px)) 0;
        justify-items: center;
        font-size: calc(20 * var(--px));
        color: var(--text-third);
      }
      .icons icon-font {
        display: flex;
        justify-content: center;
        margin-bottom: calc(6 * var(--px));
        font-size: calc(48 * var(--px));
        color: var(--text);
      }
      .signs {
        display: flex;
        justify-content: space-around;
      }
      .signs icon-font {
        font-size: calc(120 * var(--px));
      }
    </style>
    <div class="card inside icons">
      ${Object.entries(all).map(
        ([name, icon]) => html`<div><icon-font .icon=${icon}></icon-font>${name.replace('Icon', '')}</div>`,
      )}
    </div>
    <div class="card inside signs">
      <icon-font solid .icon=${all.successIcon} style="color: var(--blue)"></icon-font>
      <icon-font solid .icon=${all.failIcon} style="color: var(--warning)"></icon-font>
      <icon-font solid .icon=${all.warningIcon} style="color: var(--star)"></icon-font>
    </div>
  `,
};
