/*
 * Sets a page's heading and right-hand buttons; each button's place in the list becomes its
 * `menuid`, counted from 0.
 */
import type { Service } from './Service';

interface Button {
  text: string;
  icon: string;
  jsCallback: string;
}

export const toolbar: Service = (_phone, page) => ({
  setTitle(title: string) {
    page.heading = title;
  },
  setRightButton(menu: Button[]) {
    page.rightItems = menu.map(({ text, icon, jsCallback }, menuid) => ({
      menuid,
      menutext: text,
      menuicon: icon,
      jsCallback,
    }));
  },
});
