/*
 * Turns an icon's file name into an inline SVG drawing or a short Chinese label, both taken from
 * one table. The two lookups drop the extension first, so "share.png" and "share" lead to the same
 * entry. A name outside the table raises no error but gets a stand-by drawing and label. The
 * drawing is hidden from screen readers, so whoever shows an icon has to put its label beside it
 * or on its button.
 */
import { svg, type TemplateResult } from 'lit';

/** The phone's line icons by file name, with what each one says to a screen reader. */
const icons: Record<string, [label: string, path: string]> = {
  back: ['返回', 'M15 4l-8 8 8 8'],
  close: ['关闭', 'M5 5l14 14M19 5L5 19'],
  cart: ['购物车', 'M3 4h2.5l2.2 11h9.8l2-8H6.4M9 19.5h.01M16.5 19.5h.01'],
  loseticket: ['失效票', 'M3 6.5h18V10a2 2 0 0 0 0 4v3.5H3V14a2 2 0 0 0 0-4zM10 10l4 4M14 10l-4 4'],
  bookmeallist: ['订餐记录', 'M5 4h14v16H5zM9 9h6M9 12.5h6M9 16h3'],
  bluequestionmark: [
    '说明',
    'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18zM9.5 9.5a2.5 2.5 0 1 1 3.6 2.3c-.7.4-1.1.9-1.1 1.7M12 16.7h.01',
  ],
  share: ['分享', 'M12 15V4M8 7.5l4-4 4 4M7 11H5v9h14v-9h-2'],
  consumerecord: ['消费记录', 'M6 3h12v18l-3-2-3 2-3-2-3 2zM9.5 8h5M9.5 12h5'],
  bus: ['公交', 'M5 4.5h14v13H5zM5 12.5h14M8 17.5V20M16 17.5V20M8 15h.01M16 15h.01'],
  pwd: ['密码', 'M6 11h12v9H6zM8.5 11V8a3.5 3.5 0 0 1 7 0v3M12 14.5v2'],
  tel: [
    '电话',
    'M8.5 4H5.2A1.2 1.2 0 0 0 4 5.3 15.5 15.5 0 0 0 18.7 20a1.2 1.2 0 0 0 1.3-1.2v-3.3l-4.5-1.5-2 2a12 12 0 0 1-5.5-5.5l2-2z',
  ],
  home: ['首页', 'M4 11l8-7 8 7M6 9.5V20h12V9.5M10 20v-5.5h4V20'],
  service: ['服务', 'M4.5 4.5h6v6h-6zM13.5 4.5h6v6h-6zM4.5 13.5h6v6h-6zM13.5 16.5h6M16.5 13.5v6'],
  trial: [
    '试客',
    'M4 9h16v4H4zM5.5 13h13v7h-13zM12 9v11M12 9C9 9 7.5 7.5 8 6s3-1.5 4 3c1-4.5 3.5-4.5 4-3s-1 3-4 3z',
  ],
  news: [
    '行闻',
    'M4 5h13v14H5.5A1.5 1.5 0 0 1 4 17.5zM17 9h3v8.5a1.5 1.5 0 0 1-3 0M7.5 9h6M7.5 12.5h6M7.5 16h4',
  ],
  my: ['我的', 'M12 4a4 4 0 1 0 0 8 4 4 0 0 0 0-8zM4.5 20c.5-3.5 3.5-5.5 7.5-5.5s7 2 7.5 5.5'],
};

/**
 * Drops the last extension alone: "a.b.png" becomes "a.b", and a name without a dot stays as it
 * is.
 */
const nameOf = (file: string) => file.replace(/\.\w+$/, '');

/**
 * An unknown name comes back whole, extension included, so the control still has some name.
 */
export const iconLabel = (file: string): string => icons[nameOf(file)]?.[0] ?? file;

/** The icon of a file name such as "share.png"; a ring where the phone has none of that name. */
export function icon(file: string, size = 24): TemplateResult {
  const path = icons[nameOf(file)]?.[1] ?? 'M12 5a7 7 0 1 0 0 14 7 7 0 0 0 0-14z';
  // Paths are drawn on a 24 by 24 grid that the viewBox scales, line width included: at size 48 a
  // line is 3.4 pixels wide. The colour is that of the surrounding text, which is how the selected
  // tab tints its icon.
  return svg`<svg viewBox="0 0 24 24" width=${size} height=${size} aria-hidden="true" fill="none" stroke="currentColor"
    stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round"><path d=${path}></path></svg>`;
}
