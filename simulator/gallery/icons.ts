import { html } from 'lit';
import '../../framework/widgets/icons/IconFont';
import * as all from '../../framework/widgets/icons/icons';
import type { Section } from './Section';

export const icons: Section = {
  title: '图标',
  content: html`
    <style>
      .icons {
        display: grid;
        grid-template-columns: repeat(5, 1fr);
        gap: calc(30 * var(--px)) 0;
        padding: calc(30 * var(--px)) 0;
        text-align: center;
        font-size: calc(20 * var(--px));
        color: var(--text-second);
      }
      .icons icon-font {
        display: flex;
        justify-content: center;
        margin-bottom: calc(8 * var(--px));
        font-size: calc(48 * var(--px));
        color: var(--text);
      }
      .solid {
        display: flex;
        justify-content: space-around;
      }
      .solid icon-font {
        font-size: calc(120 * var(--px));
      }
    </style>
    <h3>icon-font</h3>
    <div class="card icons">
      ${Object.entries(all).map(
        ([name, icon]) => html`<div><icon-font .icon=${icon}></icon-font>${name.replace('Icon', '')}</div>`,
      )}
    </div>
    <h3>icon-font solid</h3>
    <div class="card inside solid">
      <icon-font solid .icon=${all.successIcon} style="color: var(--blue)"></icon-font>
      <icon-font solid .icon=${all.failIcon} style="color: var(--red)"></icon-font>
      <icon-font solid .icon=${all.warningIcon} style="color: var(--star)"></icon-font>
    </div>
  `,
};
