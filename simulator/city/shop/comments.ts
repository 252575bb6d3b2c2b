import { addComments, commentDetail, commentList } from '../../../contract/comments';
import { answer, answerUser, type City, type CityPart, Refusal } from '../answer';
import { listBody } from '../pageOf';
import { picture } from '../picture';
import { goodsPicture } from './goodsPicture';
import { manyComments, type PastComment } from './pastComments';
import type { ShopSku } from './Shop';
import { commentBody, commentsOn, type ShopComment } from './ShopComment';

/** The first goods have all the comments, the others a few, and some none. */
function pastComments(city: City): ShopComment[] {
  const now = city.now().getTime();
  const past = (sku: ShopSku, comment: PastComment, id: number): ShopComment => ({
    ...comment,
    id: String(id),
    sku,
    icon: id % 4 ? picture(city, comment.writer.slice(-1), 80, 80) : '',
    photos: Array.from({ length: comment.photos ?? 0 }, (_, index) =>
      goodsPicture(city, sku.goods, 600, ` 实拍${index + 1}`),
    ),
    time: new Date(now - comment.hours * 3600_000),
    isRecommended: comment.isRecommended ?? false,
  });
  return city.shop.goods.flatMap(({ skus }, goods) =>
    manyComments
      .slice(...(goods ? [6 + goods, 6 + goods + (goods % 5)] : []))
      .map((comment, index) => past(skus[index % skus.length]!, comment, 60001 + goods * 100 + index)),
  );
}

/** What buyers say. */
export const comments: CityPart = (city) => {
  const { shop } = city;
  shop.comments.push(...pastComments(city));

  return [
    answer(commentList, ({ SPU_ID, RANK, ...asked }) => {
      const shown = commentsOn(city, SPU_ID).filter(({ isRecommended }) => isRecommended || !RANK);
      return listBody(
        shown.map((one) => commentBody(city, one)),
        asked,
      );
    }),

    answer(commentDetail, ({ COMMENT_ID }) => {
      const comment = shop.comments.find(({ id }) => id === COMMENT_ID);
      if (!comment) throw new Refusal('CMT100001', '这条评价已经删除');
      const { CONTENT, IMAGES, ...body } = commentBody(city, comment);
      const { id, goods, propsName } = comment.sku;
      const pictures = IMAGES.map(({ BIG_PIC }) => `<p><img src="${BIG_PIC}"></p>`).join('');
      return {
        ...body,
        STAR: comment.star,
        CONTENT_URL: city.publish(`comments/${comment.id}.html`, `<p>${CONTENT}</p>${pictures}`),
        SKU: {
          SKU_ID: id,
          SPU_ID: goods.id,
          SKU_NAME: goods.name,
          SKU_PIC: goodsPicture(city, goods, 240),
          SKU_PROPS_NAME: propsName,
        },
      };
    }),

    answerUser(addComments, ({ COMMENTS }, user) => {
      const written = COMMENTS.filter(({ CONTENT, IMAGES }) => CONTENT.trim() || IMAGES.length);
      if (!written.length) throw new Refusal('CMT100002', '请写下您的评价');
      for (const { SKU_ID, CONTENT, IMAGES } of written) {
        const sku = shop.sku(SKU_ID);
        if (!sku) throw new Refusal('SHP100007', '商品不存在或已下架');
        shop.comments.push({
          id: String(90001 + shop.comments.length),
          sku,
          writer: user.nickname,
          icon: user.icon,
          photos: IMAGES,
          time: city.now(),
          star: 5,
          content: CONTENT,
          isRecommended: false,
        });
      }
      return {};
    }),
  ];
};
