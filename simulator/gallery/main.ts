import { css, html, LitElement } from 'lit';
import { customElement, state } from 'lit/decorators.js';
import type { MenuBean } from '../../framework/runtime/phone/titleBar';
import { groupStyles } from '../../framework/widgets/lists/groupStyles';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/bars/ScrollMenu';
import '../../framework/widgets/bars/ShowFixedOnScroll';
import { bars } from './bars';
import { basics } from './basics';
import { busTickets } from './busTickets';
import { buttons } from './buttons';
import { choices } from './choices';
import { comments } from './comments';
import { coupons } from './coupons';
import { goods } from './goods';
import { icons } from './icons';
import { lists } from './lists';
import { orders } from './orders';
import { pictures } from './pictures';
import { popups } from './popups';
import { results } from './results';
import { rows } from './rows';
import { trials } from './trials';

const sections = [
  basics,
  bars,
  buttons,
  icons,
  rows,
  choices,
  pictures,
  popups,
  lists,
  goods,
  comments,
  orders,
  trials,
  coupons,
  busTickets,
  results,
];

/** Every widget in its states, on one long page. */
@customElement('widget-gallery')
class WidgetGallery extends LitElement {
  static override styles = [
    citySkin,
    groupStyles,
    css`
      :host {
        max-width: 540px;
        margin: auto;
        padding-bottom: calc(60 * var(--px));
      }
      .title {
        margin: calc(60 * var(--px)) calc(30 * var(--px)) calc(30 * var(--px));
        font-size: calc(56 * var(--px));
      }
      section {
        scroll-margin-top: calc(60 * var(--px));
      }
      section > h1 {
        margin: calc(80 * var(--px)) calc(30 * var(--px)) 0;
        font-size: calc(40 * var(--px));
      }
      h3 {
        margin: calc(40 * var(--px)) calc(30 * var(--px)) calc(-4 * var(--px));
        font: calc(24 * var(--px)) ui-monospace, monospace;
        color: var(--text-second);
      }
      /* What is fixed to the screen is fixed to this one. */
      .screen {
        position: relative;
        transform: translate(0);
        border: var(--hairline) solid var(--line);
        background: var(--page);
      }
      .screen > result-view {
        min-height: 0;
      }
    `,
  ];

  /** The section that the user looks at. */
  @state() private current: MenuBean['id'] = 0;

  private readonly reader = new IntersectionObserver(
    (entries) => {
      const read = entries.find(({ isIntersecting }) => isIntersecting);
      if (read) this.current = Number(read.target.id);
    },
    { rootMargin: '-20% 0px -79% 0px' },
  );

  override firstUpdated() {
    for (const section of this.renderRoot.querySelectorAll('section')) this.reader.observe(section);
  }

  private renderMenu() {
    return html`<scroll-menu
      .items=${sections.map(({ title }, id) => ({ id, text: title }))}
      .selected=${this.current}
      @menu-select=${({ detail }: CustomEvent<MenuBean>) =>
        this.renderRoot.querySelectorAll('section')[Number(detail.id)]!.scrollIntoView()}
    ></scroll-menu>`;
  }

  override render() {
    return html`
      <h1 class="title">组件</h1>
      ${this.renderMenu()}
      <show-fixed-on-scroll>${this.renderMenu()}</show-fixed-on-scroll>
      ${sections.map(
        ({ title, content }, id) => html`<section id=${id}><h1>${title}</h1>${content}</section>`,
      )}
    `;
  }
}

document.body.append(new WidgetGallery());
