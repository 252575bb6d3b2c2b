import { css, html, LitElement, type PropertyValues } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { nextLook } from '../../page/nextLook';
import { pageCalm } from '../../page/pageCalm';
import { webAddress } from '../../runtime/places/webAddress';
import { withValues } from '../../runtime/withValues';
import { sanitizeMarkup, UNLINKED_TAGS } from './sanitizeMarkup';

/** Sizes in pixels were meant for a screen 750 pixels wide: they grow with the phone. */
const scaleSizes = (markup: string) =>
  markup.replace(/font-size:(9|[12]\d|3[0-2])px;/g, (_, size) => `font-size:${(size / 75).toFixed(6)}rem;`);

/** Rules and notices are often typed line by line, with tags for single words at most. */
const withLines = (markup: string) =>
  /<(?!\/?(a|b|em|font|i|s|small|span|strong|sub|sup|u)\b)[!/a-z]/i.test(markup)
    ? markup
    : `<div style="white-space: pre-line">${markup.trim()}</div>`;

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

/** Whether it lies in a strip that can be pushed aside. */
const isInStrip = ({ parentElement }: Element): boolean =>
  parentElement !== null && (/auto|scroll/.test(parentElement.style.overflowX) || isInStrip(parentElement));

/** In pixels: icons and portraits have room on any phone. */
const SMALL = 100;

/** It keeps its proportions where it has to get narrower, and its place until it is there. */
function fitPicture(image: HTMLImageElement): void {
  const { style, parentElement: row } = image;
  const [width = 0, height = 0] = (['width', 'height'] as const).map((side) => {
    const size = style[side] || image.getAttribute(side) || '';
    return /^[\d.]+(px)?$/.test(size) ? Number.parseFloat(size) : 0;
  });
  if (width && height) style.aspectRatio = `${width} / ${height}`;
  // An icon between words, or one that is cropped to its place.
  const keepsHeight = !width && (style.objectFit || (!style.width && height <= SMALL));
  if (height && !keepsHeight) withValues(style, { height: 'auto', maxHeight: `${height}px` });
  if (isInStrip(image)) return;
  // Pictures side by side share the room; beside words small ones keep theirs.
  if (row?.style.display === 'flex' && !row.textContent!.trim()) style.minWidth = '0';
  else if (width && width <= SMALL && !image.closest('td')) style.minWidth = `${width}px`;
}

function fitBlock({ style, localName }: HTMLElement): void {
  if (style.width) style.maxWidth = localName === 'table' ? '100%' : '-webkit-fill-available';
  if (style.minWidth) style.minWidth = `min(${style.minWidth}, 100%)`;
}

/** Many documents were made for a wider screen: what has no room gets smaller. All else stays as its author made it. */
function fitToPhone(content: DocumentFragment): void {
  content.querySelectorAll('img').forEach(fitPicture);
  for (const block of content.querySelectorAll<HTMLElement>('[style*="width"]:not(img)')) {
    if (!isInStrip(block)) fitBlock(block);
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
    /* What cannot shrink can be pushed aside. */
    #detail_div {
      overflow: auto hidden;
    }
    table,
    img {
      max-width: 100%;
    }
    img {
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
      scaleSizes(withLines(text)),
      new URL(address, location.href).href,
      this.unlinked ? UNLINKED_TAGS : undefined,
    );
    fitToPhone(content);
    if (!isOutdated()) this.content = content;
  }

  override render() {
    return html`<div id="detail_div" class=${this.content || !this.address ? '' : 'empty'}>${this.content}</div>`;
  }
}
