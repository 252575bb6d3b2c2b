import type { Place } from '../../framework/runtime/places/places';

/** The pages of shop-app that others open by name. */
export const SKUPlace: Place = { token: 'shopsku', module: 'module=shop-app&page=sku', titleHidden: true };
export const StaffMallPlace: Place = {
  token: 'staffmall',
  module: 'module=shop-app&page=staffmall',
  rv: true,
};
/** Goods that are fetched in a shop. */
export const ExtractedSkuPlace: Place = {
  token: 'extractedskudetailstype=4',
  module: 'module=shop-app&page=sku&stype=4',
  titleHidden: true,
};
export const CollectionPlace: Place = {
  token: 'collection',
  module: 'module=shop-app&page=collection',
  rv: true,
};
export const StaffStorePlace: Place = {
  token: 'staffstore',
  module: 'module=shop-app&page=staffstore',
};
export const CartPlace: Place = { token: 'cart', module: 'module=shop-app&page=cart', rv: true };
export const CouponChoosePlace: Place = {
  token: 'couponchoose',
  module: 'module=shop-app&page=couponchoose',
};
export const CouponGetPlace: Place = {
  token: 'couponget',
  module: 'module=shop-app&page=couponchoose&biz=couponget',
};
export const PreOrderPlace: Place = { token: 'shoppreorder', module: 'module=shop-app&page=preorder' };
export const ExtractedPreOrderPlace: Place = {
  token: 'extractedpreorder',
  module: 'module=shop-app&page=preorder&biz=extractedpreorder',
};
export const PaySuccessPlace: Place = {
  token: 'paysuccess',
  module: 'module=shop-app&page=paysuccess&biz=commonsuccess&_bbv=false',
};
export const PayFailPlace: Place = {
  token: 'payfail',
  module: 'module=shop-app&page=paysuccess&biz=payfail',
};
export const OrderListPlace: Place = {
  token: 'orderlist',
  module: 'module=shop-app&page=orderlist',
  rv: true,
};
export const OrderPayListPlace: Place = {
  token: 'orderpaylist',
  module: 'module=shop-app&page=orderlist&select=1&_sel=1',
  rv: true,
};
export const OrderDeliveryListPlace: Place = {
  token: 'orderdeliverylist',
  module: 'module=shop-app&page=orderlist&select=2&_sel=2',
  rv: true,
};
export const OrderReceiptListPlace: Place = {
  token: 'orderreceiptlist',
  module: 'module=shop-app&page=orderlist&select=3&_sel=3',
  rv: true,
};
export const OrderCommentListPlace: Place = {
  token: 'ordercommentlist',
  module: 'module=shop-app&page=orderlist&select=4&_sel=4',
  rv: true,
};
export const OrderDetailPlace: Place = { token: 'orderdetail', module: 'module=shop-app&page=orderdetail' };
export const ReceiveSuccessPlace: Place = {
  token: 'receivesuccess',
  module: 'module=shop-app&page=paysuccess&biz=receivesuccess&_abs=false&_bbv=false',
};
export const LogisticsReceivePlace: Place = {
  token: 'logisticsreceive',
  module: 'module=shop-app&page=logistics&biz=logisticsreceive',
};
export const LogisticsRefundPlace: Place = {
  token: 'logisticsrefund',
  module: 'module=shop-app&page=logistics&biz=logisticsrefund',
};
export const RefundApplicatePlace: Place = {
  token: 'refundapplicate',
  module: 'module=shop-app&page=refundapplicate',
};
export const RefundApplicateModifyPlace: Place = {
  token: 'refundmodifyapplicate',
  module: 'module=shop-app&page=refundapplicate&modify=1',
};
export const RefundGoodsPlace: Place = { token: 'refundgoods', module: 'module=shop-app&page=refundgoods' };
export const RefundDetailPlace: Place = {
  token: 'refunddetail',
  module: 'module=shop-app&page=refunddetail',
};
export const RefundListPlace: Place = {
  token: 'refundlist',
  module: 'module=shop-app&page=refundlist',
  rv: true,
};
export const RefundSuccessPlace: Place = {
  token: 'refundsuccess',
  module: 'module=shop-app&page=paysuccess&biz=refundsuccess&_bbv=false',
};
export const CommentaryPlace: Place = { token: 'commentary', module: 'module=shop-app&page=commentary' };
export const CommentSuccessPlace: Place = {
  token: 'commentsuccess',
  module: 'module=shop-app&page=paysuccess&biz=commentsuccess&_bbv=false',
};
export const CommentListPlace: Place = {
  token: 'commentlist',
  module: 'module=shop-app&page=commentlist',
};
export const CommentDetailPlace: Place = {
  token: 'commentdetail',
  module: 'module=shop-app&page=commentdetail',
};
export const TrialCommentaryPlace: Place = {
  token: 'trialcommentary',
  module: 'module=shop-app&page=trialcommentary',
};
