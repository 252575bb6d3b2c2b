import { textGlobal } from '../../framework/runtime/globals';
import { hideTitleBar, setRightItem } from '../../framework/runtime/phone/titleBar';
import { appSession } from '../../framework/runtime/session';
import { type PageOptions, startPage } from '../../framework/server/startPage';
import { GoodsPage } from './GoodsPage';

interface GoodsPageOptions<Goods extends { name: string }>
  extends Omit<PageOptions, 'view' | 'driver'>,
    Pick<GoodsPage<Goods>, 'loadGoods' | 'content' | 'share'> {
  /** Runs at the start, and whenever the page is seen again. */
  onSeen?: () => void;
}

/** Starts a page that shows goods, whether they are for sale, to be tried or to be won. */
export function startGoodsPage<Goods extends { name: string }>(options: GoodsPageOptions<Goods>): void {
  const { loadGoods, content, share, onSeen, ...page } = options;
  const view = Object.assign(new GoodsPage<Goods>(), { loadGoods, content, share });
  let shownSession = '';
  const load = () => {
    shownSession = appSession.id;
    view.load();
  };

  hideTitleBar();
  startPage({
    ...page,
    view,
    driver: {
      onPageStart() {
        setRightItem({ id: 'share', icon: `${textGlobal('SHARE')}.png` });
        load();
        onSeen?.();
      },
      onPageResume() {
        // Another user may have logged in meanwhile.
        if (appSession.id !== shownSession) load();
        onSeen?.();
      },
      onMenuSelect: view.shareShown,
    },
  });
}
