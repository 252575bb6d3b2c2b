import { Operation, OrderState } from '../../../contract/orders';
import {
  applyForRefund,
  carriers as carrierList,
  closeRefund,
  modifyRefund,
  type RefundRecord,
  RefundState,
  RefundType,
  refundDetail,
  refundList,
  refundLogistics,
  refundProcess,
  refundReasons,
  returnGoods,
} from '../../../contract/refunds';
import { fenOf } from '../../../framework/runtime/texts/money';
import { answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { listBody } from '../pageOf';
import { goodsPicture } from '../shop/goodsPicture';
import { timeText } from '../times';
import { Refund, type RefundForm } from './CityOrder';
import { findOrder } from './findOrder';
import { canAskForMoney, goodsOperations, refundOperations } from './operations';
import { refundable } from './orderRecord';
import { carriers, logistics } from './parcels';
import { refunding } from './refunding';

const REASONS = ['不想要了', '拍错了', '商品与描述不符', '质量问题', '少件或漏发', '其他'];

/** Money that users ask back. */
export const refunds: CityPart = (city) => {
  const enter = refunding(city);

  const refundsOf = ({ orders }: CityUser): Refund[] =>
    orders
      .flatMap(({ goods }) => goods)
      .flatMap((one) => one.refunds ?? [])
      .sort((one, other) => other.time.getTime() - one.time.getTime());
  const found = (user: CityUser, id: string): Refund => {
    const refund = refundsOf(user).find((one) => one.id === id);
    if (!refund) throw new Refusal('REFUND10001', '没有找到这次售后申请');
    return refund;
  };
  const check = ({ REFUND_TYPE, REASON, REFUND_FEE }: RefundForm, most: number, isSent: boolean) => {
    if (!REASONS.includes(REASON)) throw new Refusal('REFUND10002', '请选择退款原因');
    if (REFUND_TYPE !== RefundType.moneyOnly && !isSent)
      throw new Refusal('REFUND10003', '商品还没有发出，请选择仅退款');
    const fee = fenOf(Number(REFUND_FEE));
    if (!(fee > 0)) throw new Refusal('REFUND10004', '请输入退款金额');
    if (fee > most) throw new Refusal('REFUND10005', '退款金额不得超过实付款');
  };

  const record = ({ id, form, state, part, goods }: Refund): RefundRecord => ({
    REFUND_ID: id,
    REFUND_TYPE: form.REFUND_TYPE,
    STATE: state,
    STORE_NAME: part.store.name,
    STORE_LOGO: goodsPicture(city, part.store, 80),
    SKU_NAME: goods.name,
    SKU_PIC: goodsPicture(city, goods, 240),
    SKU_PROPS_NAME: goods.propsName,
    REFUND_FEE: form.REFUND_FEE,
  });

  return [
    answerUser(refundReasons, () => ({ REASONS })),
    answerUser(applyForRefund, ({ ORDER_ID, SKU_ID, ...form }, user) => {
      const { order, part } = findOrder(user, ORDER_ID);
      const holder = (part ? [part] : order.form.parts).find(({ goods }) =>
        goods.some(({ skuId }) => skuId === SKU_ID),
      );
      const goods = holder?.goods.find(({ skuId }) => skuId === SKU_ID);
      if (!holder || !goods || !canAskForMoney(goodsOperations(order, goods, city.now())))
        throw new Refusal('REFUND10006', '这件商品不能申请售后，或已经申请');
      const most = refundable(order, holder, goods);
      check(form, most, order.state !== OrderState.toBeSent);
      const refund = new Refund(order, holder, goods, form, most, city.now());
      enter(refund, RefundState.asked);
      return { REFUND_ID: refund.id };
    }),
    answerUser(modifyRefund, ({ REFUND_ID, ...form }, user) => {
      const refund = found(user, REFUND_ID);
      if (!refundOperations(refund).includes(Operation.changeRefund))
        throw new Refusal('REFUND10007', '卖家已处理，不能修改');
      check(form, refund.most, refund.order.state !== OrderState.toBeSent);
      refund.form = form;
      enter(refund, RefundState.asked, '买家修改了申请');
      return {};
    }),
    answerUser(closeRefund, ({ REFUND_ID }, user) => {
      const refund = found(user, REFUND_ID);
      if (refund.state === RefundState.withdrawn) return {};
      if (!refundOperations(refund).includes(Operation.withdrawRefund))
        throw new Refusal('REFUND10008', '退款处理中，不能撤销');
      enter(refund, RefundState.withdrawn, '买家撤销了申请');
      return {};
    }),

    answerUser(refundDetail, ({ REFUND_ID }, user) => {
      const refund = found(user, REFUND_ID);
      return {
        ...refund.form,
        REFUND_ID,
        REFUNDABLE_FEE: refund.most / 100,
        CREATE_TIME: timeText(refund.time),
      };
    }),
    answerUser(refundProcess, ({ REFUND_ID }, user) => {
      const refund = found(user, REFUND_ID);
      return {
        STATE: refund.state,
        OP: refundOperations(refund),
        LIST: refund.steps.map(({ state, time, memo }) => ({
          STATE: state,
          TIME: timeText(time),
          MEMO: memo,
        })),
      };
    }),
    answerUser(refundList, (asked, user) => listBody(refundsOf(user).map(record), asked)),

    answerUser(carrierList, () => ({
      LIST: carriers.map(({ COMPANY_ID, COMPANY_NAME }) => ({ COMPANY_ID, COMPANY_NAME })),
    })),
    answerUser(returnGoods, ({ REFUND_ID, COMPANY_ID, LOGISTICS_NO }, user) => {
      const refund = found(user, REFUND_ID);
      const carrier = carriers.find((one) => one.COMPANY_ID === COMPANY_ID);
      if (!carrier || !LOGISTICS_NO.trim()) throw new Refusal('REFUND10009', '请填写物流公司和单号');
      if (!refundOperations(refund).includes(Operation.sendBack))
        throw new Refusal('REFUND10010', '现在不需要退货');
      refund.parcel = { carrier, number: LOGISTICS_NO, time: city.now() };
      enter(refund, RefundState.toBeReturned, `买家已寄回，${carrier.COMPANY_NAME} ${LOGISTICS_NO}`);
      return {};
    }),
    answerUser(refundLogistics, ({ REFUND_ID }, user) => {
      const { parcel } = found(user, REFUND_ID);
      if (!parcel) throw new Refusal('REFUND10011', '商品还没有寄回');
      return logistics(parcel, city.now());
    }),
  ];
};
