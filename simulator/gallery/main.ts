import { css, html, LitElement } from 'lit';
import { customElement } from 'lit/decorators.js';
import { citySkin } from '../../framework/widgets/citySkin';
import { banners } from './banners';
import { buttons } from './buttons';
import { choices } from './choices';
import { dialogs } from './dialogs';
import { icons } from './icons';
import { lists } from './lists';
import { menus } from './menus';
import { orders } from './orders';
import { pay } from './pay';
import { pictures } from './pictures';
import { rows } from './rows';
import { sliders } from './sliders';
import { texts } from './texts';
import { titleBars } from './titleBars';

const sections = [
  titleBars,
  buttons,
  icons,
  rows,
  texts,
  menus,
  pictures,
  banners,
  pay,
  orders,
  choices,
  sliders,
  dialogs,
  lists,
];

/** Every widget in its states, on one long page. */
@customElement('widget-gallery')
class WidgetGallery extends LitElement {
  static override styles = [
    citySkin,
    css`
      :host {
        max-width: 540px;
        margin: auto;
        padding-bottom: calc(60 * var(--px));
      }
      section > h1 {
        margin: calc(70 * var(--px)) calc(30 * var(--px)) calc(30 * var(--px));
        font-size: calc(40 * var(--px));
      }
    `,
  ];

  override render() {
    return sections.map(({ title, content }) => html`<section><h1>${title}</h1>${content}</section>`);
  }
}

document.body.append(new WidgetGallery());
