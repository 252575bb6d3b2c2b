import { addComments, addTrialComment, commentDetail, commentList } from '../../../contract/comments';
import { OrderType } from '../../../contract/orders';
import { answer, answerUser, type City, type CityPart, type CityUser, Refusal } from '../answer';
import type { OrderedGoods } from '../orders/CityOrder';
import { findOrder } from '../orders/findOrder';
import { listBody } from '../pageOf';
import { picture } from '../picture';
import { goodsPicture } from './goodsPicture';
import { manyComments, type PastComment } from './pastComments';
import type { ShopComment, ShopSku } from './Shop';
import { commentBody, commentsOn } from './shownComments';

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

  const write = (
    { nickname, icon }: CityUser,
    goods: OrderedGoods,
    comment: Pick<ShopComment, 'content' | 'photos' | 'star'> & { isRecommended?: boolean },
  ) => {
    goods.isCommented = true;
    shop.comments.push({
      isRecommended: false,
      ...comment,
      id: String(90001 + shop.comments.length),
      sku: goods.sku!,
      writer: nickname,
      icon,
      time: city.now(),
    });
  };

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
      const pictures = IMAGES.filter(({ BIG_PIC }) => !CONTENT.includes(BIG_PIC))
        .map(({ BIG_PIC }) => `<p><img src="${BIG_PIC}"></p>`)
        .join('');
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

    answerUser(addComments, ({ ORDER_ID, COMMENTS }, user) => {
      const { order, part } = findOrder(user, ORDER_ID);
      const written = COMMENTS.filter(({ CONTENT, IMAGES }) => CONTENT.trim() || IMAGES.length);
      if (!written.length) throw new Refusal('CMT100002', '请写下您的评价');
      const goods = written.map(({ SKU_ID }) => {
        const found = (part ?? order).goods.find(({ skuId }) => skuId === SKU_ID);
        if (!found?.sku || !order.receivedAt) throw new Refusal('CMT100003', '收货后才能评价');
        if (found.isCommented) throw new Refusal('CMT100004', '您已经评价过了');
        return found;
      });
      for (const [index, { CONTENT, IMAGES }] of written.entries())
        write(user, goods[index]!, { content: CONTENT, photos: IMAGES, star: 5 });
      return {};
    }),

    // Who has tried goods writes at length: the shop recommends it.
    answerUser(addTrialComment, ({ ORDER_ID, STAR, CONTENT }, user) => {
      const { order } = findOrder(user, ORDER_ID);
      const [goods] = order.goods;
      if (order.type !== OrderType.trial || !goods?.sku || !order.receivedAt)
        throw new Refusal('CMT100003', '收货后才能评价');
      if (goods.isCommented) throw new Refusal('CMT100004', '您已经评价过了');
      if (!CONTENT.trim()) throw new Refusal('CMT100002', '请写下您的评价');
      const photos = [...CONTENT.matchAll(/<img[^>]+src="([^"]+)"/g)].map(([, address]) => address!);
      write(user, goods, { content: CONTENT, photos, star: STAR, isRecommended: true });
      return {};
    }),
  ];
};
