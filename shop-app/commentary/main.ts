import { html } from 'lit';
import { addComments } from '../../contract/comments';
import { Operation, type OrderedSku, OrderType, orderDetail } from '../../contract/orders';
import { readCommentedOrder } from '../../domain/comments/openCommentPages';
import { publishFromTitleBar } from '../../domain/comments/publishFromTitleBar';
import { isOffered } from '../../domain/orders/isOffered';
import { type OrderedGoods, readOrderedGoods } from '../../domain/orders/OrderedGoods';
import { appPlaces } from '../../domain/places/appPlaces';
import { startPage } from '../../framework/page/startPage';
import { toast } from '../../framework/runtime/toast';
import { findIn } from '../../framework/server/findIn';
import { post } from '../../framework/server/post';
import { list, type Sent, text, whole, wholes } from '../../framework/server/sent';
import { ListPage } from '../../framework/widgets/lists/startListPage';
import './CommentaryModule';
import type { CommentaryModule } from './CommentaryModule';

const { orderId, skuId } = readCommentedOrder();

/** Comments on what was bought, each of the goods in a card of its own. */
const view = new ListPage<OrderedGoods>();
view.look = 'cards';
view.row = (goods) => html`<commentary-module .goods=${goods}></commentary-module>`;
view.loadPage = async () => {
  const order = await post(orderDetail, { ORDER_ID: orderId });
  if (!order?.ORDER_ID) return undefined;
  const stores = list(order.STORE_ORDER).map(({ SKU_LIST }) => list(SKU_LIST));
  const firstWith = (is: (sku: Sent<OrderedSku>) => boolean) =>
    stores.map((skus) => skus.filter(is)).find(({ length }) => length);
  // One store at a time, and only what has no comment yet. Not every city says that of single goods.
  const skus =
    firstWith(({ SKU_ID }) => text(SKU_ID) === skuId) ??
    firstWith(({ OP }) => wholes(OP).includes(Operation.comment)) ??
    stores[0] ??
    [];
  // Who wins a draw gets one piece, however often they have tried.
  const isWon = whole(order.ORDER_TYPE) === OrderType.draw;
  return { items: skus.map((sku) => readOrderedGoods(isWon ? { ...sku, SKU_NUM: 1 } : sku)) };
};

const modules = () => [...view.list.querySelectorAll<CommentaryModule>('commentary-module')];
const comments = () => modules().map(({ comment }) => comment);
const isBlank = ({ CONTENT, IMAGES }: CommentaryModule['comment']) => !CONTENT && !IMAGES.length;

async function isReady(): Promise<boolean> {
  if (!modules().length) {
    await view.list.refreshFirstPage();
    return false;
  }
  const isUploading = modules().some((module) => module.isUploading);
  const isEmpty = comments().every(isBlank);
  if (isUploading) toast('照片正在上传，请稍候');
  else if (isEmpty) toast('请写下您的评价');
  return !isUploading && !isEmpty;
}

const driver = publishFromTitleBar({
  orderKind: OrderType.plain,
  isReady,
  send() {
    const COMMENTS = comments();
    const isWritten = (id: string) => COMMENTS.some((one) => one.SKU_ID === id && !isBlank(one));
    return post(
      addComments,
      { ORDER_ID: orderId, COMMENTS },
      {
        findOut: () =>
          findIn(
            orderDetail,
            { ORDER_ID: orderId },
            (now) => !isOffered(Operation.comment, now, isWritten) && {},
          ),
      },
    );
  },
});

startPage({
  view,
  driver: {
    ...driver,
    onPageStart() {
      driver.onPageStart?.();
      view.list.reloadFirstPage();
    },
  },
  places: appPlaces,
});
