import { html } from 'lit';
import { CommentRank, commentList } from '../../contract/comments';
import { readComment } from '../../domain/comments/BuyerComment';
import '../../domain/comments/CommentCell';
import { commentedSpu, openCommentDetail } from '../../domain/comments/openCommentPages';
import { appPlaces } from '../../domain/places/appPlaces';
import { startListPage } from '../../framework/widgets/lists/startListPage';

const SPU_ID = commentedSpu.openedFor() ?? '';

/** What buyers say about goods. */
startListPage({
  call: commentList,
  read: readComment,
  row: (comment) => html`<comment-cell
    .comment=${comment}
    @open=${() => openCommentDetail(comment.id)}
  ></comment-cell>`,
  tabs: [
    { title: '全部', own: { SPU_ID } },
    { title: '高质量', own: { SPU_ID, RANK: CommentRank.recommended } },
  ],
  places: appPlaces,
});
