import { html } from 'lit';
import { commentDetail } from '../../contract/comments';
import { readComment } from '../../domain/comments/BuyerComment';
import { shownComment } from '../../domain/comments/openCommentPages';
import { boughtGoodsRow } from '../../domain/goods/boughtGoodsRow';
import { readOrderedGoods } from '../../domain/orders/OrderedGoods';
import { appPlaces } from '../../domain/places/appPlaces';
import { post } from '../../framework/server/post';
import { number, text } from '../../framework/server/sent';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import './CommentDetailView';

const COMMENT_ID = shownComment.openedFor() ?? '';

startDetailPage({
  async load() {
    const body = await post(commentDetail, { COMMENT_ID });
    return body && Object.keys(body).length ? body : undefined;
  },
  show: (body) => html`
    <comment-detail-view
      .comment=${readComment(body)}
      stars=${number(body.STAR)}
      address=${text(body.CONTENT_URL)}
    ></comment-detail-view>
    ${body.SKU ? html`<div>${boughtGoodsRow(readOrderedGoods(body.SKU))}</div>` : ''}
  `,
  refreshOnResume: false,
  places: appPlaces,
});
