import { css, html, LitElement, type PropertyValues } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { nextLook } from '../../page/nextLook';
import { pageCalm } from '../../page/pageCalm';
import { webAddress } from '../../runtime/places/webAddress';
import { sanitizeMarkup, UNLINKED_TAGS } from './sanitizeMarkup';

/** Sizes in pixels were meant for a screen 750 pixels wide: they grow with the phone. */
const scaleSizes = (markup: string) =>
  markup.replace(/font-size:(9|[12]\d|3[0-2])px;/g, (_, size) => `font-size:${(size / 75).toFixed(6)}rem;`);

/** Whoever keeps the markup learns nothing of the user. */
async function load(address: string): Promise<string> {
  const page = webAddress(address, location.href);
  if (!page) return '';
  try {
    const reply = await fetch(page, { credentials: 'omit' });
    return reply.ok ? await reply.text() : '';
  } catch {
    await nextLook();
    return load(address);
  }
}

const inSight = (element: Element): Promise<void> =>
  new Promise((done) => {
    const observer = new IntersectionObserver((entries) => {
      if (!entries.some(({ isIntersecting }) => isIntersecting)) return;
      observer.disconnect();
      done();
    });
    observer.observe(element);
  });

/** Text and pictures that somebody else wrote: the detail of goods, an article, the rules of a ticket. */
@customElement('sku-pic-detail-module')
export class SKUPicDetailModule extends LitElement {
  static override styles = css`
    :host {
      display: block;
      /* What the markup puts anywhere stays in here. */
      contain: content;
      overflow-wrap: anywhere;
    }
    /* The page has its own distances around the block. */
    #detail_div > :first-child {
      margin-top: 0;
    }
    #detail_div > :last-child {
      margin-bottom: 0;
    }
    ul,
    ol {
      padding-left: 1.4em;
    }
    .empty {
      min-height: calc(400 * var(--px));
    }
    /* Many documents have widths for a wider screen. What cannot shrink can be pushed aside. */
    #detail_div {
      overflow: auto hidden;
    }
    * {
      max-width: 100%;
      max-width: -webkit-fill-available;
    }
    /* A cell grows with its picture, unless the limit is a percentage. */
    table,
    td img {
      max-width: 100%;
    }
    img {
      height: auto;
      vertical-align: top;
    }
  `;

  /** Where the markup is loaded from. Until it has come the block stays as it is. */
  @property() address = '';
  /** The markup itself, when it is at hand. */
  @property() markup = '';
  /** Users wrote it: a link of theirs could lead to a false login page. */
  @property({ type: Boolean }) unlinked = false;

  @state() private content?: DocumentFragment;

  override willUpdate(changed: PropertyValues<this>) {
    if (changed.has('address') || changed.has('markup')) this.fill();
  }

  private async fill() {
    const { address, markup } = this;
    const isOutdated = () => address !== this.address || markup !== this.markup;
    // Below the screen it can wait.
    await Promise.race([pageCalm, inSight(this)]);
    if (isOutdated()) return;
    const text = markup || (address && (await load(address)));
    if (!text || text === 'null') return;
    const content = await sanitizeMarkup(
      scaleSizes(text),
      new URL(address, location.href).href,
      this.unlinked ? UNLINKED_TAGS : undefined,
    );
    // What may get narrower keeps its proportions, and its place until it is there. Icons between words stay as they are.
    for (const { style } of content.querySelectorAll('img')) {
      const [width, height] = [style.width, style.height].map(Number.parseFloat);
      if (style.width.endsWith('px')) style.aspectRatio = `auto ${width} / ${height}`;
      if (/^\d{3}|%$/.test(style.width)) style.height = 'auto';
    }
    if (!isOutdated()) this.content = content;
  }

  override render() {
    return html`<div id="detail_div" class=${this.content || !this.address ? '' : 'empty'}>${this.content}</div>`;
  }
}
