import { html } from 'lit';
import '../../framework/widgets/ScrollMenu';
import type { Section } from './Section';

const categories = ['全部', '生活家居', '数码', '母婴', '食品生鲜', '美妆', '图书', '运动户外'];

export const menus: Section = {
  title: '菜单',
  content: html`
    <scroll-menu .items=${categories.map((text, id) => ({ id, text }))}></scroll-menu>
  `,
};
