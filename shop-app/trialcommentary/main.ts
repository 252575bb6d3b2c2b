import { addTrialComment } from '../../contract/comments';
import { Operation, OrderType, orderDetail } from '../../contract/orders';
import { readCommentedOrder } from '../../domain/comments/openCommentPages';
import { publishFromTitleBar } from '../../domain/comments/publishFromTitleBar';
import { isOffered } from '../../domain/orders/isOffered';
import { appPlaces } from '../../domain/places/appPlaces';
import { startPage } from '../../framework/page/startPage';
import { toast } from '../../framework/runtime/toast';
import { findIn } from '../../framework/server/findIn';
import { post } from '../../framework/server/post';
import { TrialCommentaryView } from './TrialCommentaryView';

const { orderId } = readCommentedOrder();
const view = new TrialCommentaryView();

function isReady(): boolean {
  const { isUploading, content } = view;
  if (isUploading) toast('图片正在上传，请稍候');
  else if (content.isEmpty) toast('请写下您的评价');
  return !isUploading && !content.isEmpty;
}

startPage({
  view,
  driver: publishFromTitleBar({
    orderKind: OrderType.trial,
    isReady,
    send: () =>
      post(
        addTrialComment,
        { ORDER_ID: orderId, STAR: view.starLevel, CONTENT: view.content.markup },
        {
          findOut: () =>
            findIn(
              orderDetail,
              { ORDER_ID: orderId },
              (now) => !isOffered(Operation.commentOnTrial, now) && {},
            ),
        },
      ),
  }),
  background: '#FFFFFF',
  places: appPlaces,
});
