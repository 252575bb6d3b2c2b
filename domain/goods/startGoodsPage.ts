import { css, html, LitElement } from 'lit';
import { customElement, query, state } from 'lit/decorators.js';
import { loadWhenSeen } from '../../framework/page/loadWhenSeen';
import { type PageOptions, startPage } from '../../framework/page/startPage';
import { textGlobal } from '../../framework/runtime/globals';
import { hideTitleBar, setRightItem } from '../../framework/runtime/phone/titleBar';
import { withValues } from '../../framework/runtime/withValues';
import '../../framework/widgets/bars/ShowFixedOnScroll';
import '../../framework/widgets/bars/SkuTitleBar';
import '../../framework/widgets/buttons/KQShareButton';
import '../../framework/widgets/lists/NoData';
import '../../framework/widgets/lists/SPullPanel';
import type { SPullPanel } from '../../framework/widgets/lists/SPullPanel';

/** Title bars that leave room for the pictures of goods, and the goods themselves, or why there are none. */
@customElement('goods-page')
class GoodsPage<Goods extends { name: string }> extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
  `;

  /** Gives null when there are no such goods, undefined when the city did not say. */
  loadGoods!: () => Promise<Goods | null | undefined>;
  /** Draws them. It stays when they are loaded anew, and so does what the user has scrolled to. */
  content!: HTMLElement & { goods?: Goods };
  share!: (goods: Goods) => unknown;

  @state() private shown?: Goods;
  @query('s-pull-panel') private list!: SPullPanel<Goods>;

  /** Loads the goods. Those that are there stay until then. */
  load(): void {
    this.list.refreshFirstPage();
  }

  readonly shareShown = (): void => {
    if (this.shown) this.share(this.shown);
  };

  private readonly loadPage = async () => {
    const goods = await this.loadGoods();
    if (goods === null) this.shown = undefined;
    return goods === undefined ? undefined : { items: goods ? [goods] : [] };
  };

  private readonly show = (goods: Goods) => {
    this.shown = goods;
    this.content.goods = goods;
    return this.content;
  };

  private renderBars() {
    const { shown } = this;
    if (!shown) return html`<sku-title-bar heading=${document.title}></sku-title-bar>`;
    const share = html`<kq-share-button @click=${this.shareShown}></kq-share-button>`;
    return html`
      <sku-title-bar clear>${share}</sku-title-bar>
      <show-fixed-on-scroll><sku-title-bar heading=${shown.name}>${share}</sku-title-bar></show-fixed-on-scroll>
    `;
  }

  override render() {
    return html`
      ${this.renderBars()}
      <s-pull-panel .pageProvider=${this.loadPage} .row=${this.show}>
        <no-data slot="empty" kind="sku"></no-data>
      </s-pull-panel>
    `;
  }
}

interface GoodsPageOptions<Goods extends { name: string }>
  extends Omit<PageOptions, 'view' | 'driver'>,
    Pick<GoodsPage<Goods>, 'loadGoods' | 'content' | 'share'> {
  /** Others change them while the page is covered: they are loaded anew whenever it is seen again. */
  isLive?: boolean;
  /** Runs at the start, and whenever the page is seen again. */
  onSeen?: (isAgain: boolean) => void;
}

/** Starts a page that shows goods, whether they are for sale, to be tried or to be won. */
export function startGoodsPage<Goods extends { name: string }>(options: GoodsPageOptions<Goods>): void {
  const { loadGoods, content, share, isLive, onSeen, ...page } = options;
  const view = withValues(new GoodsPage<Goods>(), { loadGoods, content, share });
  const load = () => view.load();
  const lookAtGoods = loadWhenSeen(load, isLive ? load : undefined);
  const look = (isAgain: boolean) => {
    lookAtGoods();
    onSeen?.(isAgain);
  };

  hideTitleBar();
  startPage({
    ...page,
    view,
    driver: {
      onPageStart() {
        setRightItem({ id: 'share', icon: `${textGlobal('SHARE')}.png` });
        look(false);
      },
      onPageResume: () => look(true),
      onMenuSelect: view.shareShown,
    },
  });
}
