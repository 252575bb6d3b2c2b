import { css, html, LitElement, type PropertyValues } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { nextLook } from '../../page/nextLook';
import { pageCalm } from '../../page/pageCalm';
import { loadLibrary } from '../../runtime/loadLibrary';
import { leaveTitleBar } from '../../runtime/phone/titleBar';
import { webAddress } from '../../runtime/places/webAddress';

/** Markup waits for what reads it, however often that fails to load. */
const loadReader = (): ReturnType<typeof loadLibrary<'readDocument'>> =>
  loadLibrary('readDocument').catch(() => nextLook().then(loadReader));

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

const withoutHash = (address: string): string => address.replace(/#.*/, '');

/** Links lead to the web, or to another place of this page. */
function follow({ target }: Event): void {
  const link = (target as Element).closest<HTMLAnchorElement>('a[href]');
  if (link && withoutHash(link.href) !== withoutHash(location.href)) leaveTitleBar();
}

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
    pre {
      white-space: pre-wrap;
    }
    figure {
      margin-inline: 0;
    }
    .empty {
      min-height: calc(400 * var(--px));
    }
    /* What cannot shrink can be pushed aside. */
    #detail_div {
      overflow: auto hidden;
    }
    /* Times and figures stay whole. */
    td,
    th {
      overflow-wrap: break-word;
    }
    table,
    img {
      box-sizing: border-box;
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
    const readDocument = await loadReader();
    if (isOutdated()) return;
    this.content = readDocument(text, {
      page: new URL(address, location.href).href,
      room: this.clientWidth || innerWidth,
      unlinked: this.unlinked,
    });
  }

  override render() {
    return html`<div
      id="detail_div"
      class=${this.content || !this.address ? '' : 'empty'}
      @click=${follow}
    >${this.content}</div>`;
  }
}
