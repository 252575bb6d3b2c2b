import { html } from 'lit';
import { Operation, orderDetail } from '../../contract/orders';
import {
  applyForRefund,
  modifyRefund,
  RefundState,
  type RefundType,
  refundDetail,
  refundProcess,
  refundReasons,
} from '../../contract/refunds';
import { skusOf } from '../../domain/orders/skusOf';
import { appPlaces } from '../../domain/places/appPlaces';
import { type RefundFormStart, refundFormStart } from '../../domain/refunds/openRefundPages';
import { refundTypes } from '../../domain/refunds/refundTypes';
import { openRefundSuccess } from '../../domain/results/openShopResults';
import { closeWhenDone } from '../../framework/page/closeWhenDone';
import { startPage } from '../../framework/page/startPage';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import { fenOf, shortYuanText } from '../../framework/runtime/texts/money';
import { toastAndLeave } from '../../framework/runtime/toast';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { withValues } from '../../framework/runtime/withValues';
import { findIn } from '../../framework/server/findIn';
import { post } from '../../framework/server/post';
import { fen, text, texts, whole, wholes } from '../../framework/server/sent';
import { pickPhotos } from '../../framework/server/uploadPhotos';
import { ChooseModule } from '../../framework/widgets/forms/ChooseModule';
import { KQListBox } from '../../framework/widgets/forms/KQListBox';
import { PhotoPicker } from '../../framework/widgets/forms/PhotoPicker';
import { startFormPage } from '../../framework/widgets/forms/startFormPage';
import { NoData } from '../../framework/widgets/lists/NoData';
import { refundAmountFault } from './refundAmount';

const ASK_FOR_MONEY: readonly number[] = [Operation.refund, Operation.return];

const namedReason = (reason: string) => ({ id: reason, name: reason });

/** Finds the refund of goods for which no other can be asked by now. */
const findRefund = (ORDER_ID: string, skuId: string) =>
  findIn(orderDetail, { ORDER_ID }, ({ STORE_ORDER }) =>
    skusOf(STORE_ORDER).find(
      ({ SKU_ID, REFUND_ID, OP }) =>
        text(SKU_ID) === skuId && text(REFUND_ID) && !wholes(OP).some((code) => ASK_FOR_MONEY.includes(code)),
    ),
  );

const textOf = ({ REFUND_TYPE, REASON, REFUND_FEE, MEMO, PICS }: RefundFormStart) =>
  [REFUND_TYPE, REASON, fen(REFUND_FEE), text(MEMO), PICS].join();

/** Starts the form with which money is asked back, or with which that is changed later. */
function startApplication(start: RefundFormStart, isChange: boolean): void {
  const most = fen(start.REFUNDABLE_FEE, Number.POSITIVE_INFINITY);
  const proposed = Math.min(fen(start.REFUND_FEE), most);
  const type = withValues(new ChooseModule<RefundType>(), {
    label: '申请服务',
    options: refundTypes,
    chosen: refundTypes.find(([one]) => one === whole(start.REFUND_TYPE))?.[0],
    wanted: '请选择申请服务',
  });
  const reason = withValues(new KQListBox(), {
    label: '退款原因',
    chosen: text(start.REASON) ? namedReason(text(start.REASON)) : undefined,
    wanted: '请选择退款原因',
    async ask() {
      const reasons = texts((await post(refundReasons, {}))?.REASONS);
      return reasons.length ? reasons.map(namedReason) : undefined;
    },
  });
  const photos = withValues(new PhotoPicker(), { pick: pickPhotos, photos: texts(start.PICS) });

  startFormPage<'fee' | 'memo'>({
    places: appPlaces,
    fields: () => html`
      <div class="card">
        ${type}${reason}
        <input-row
          name="fee"
          label="退款金额"
          inputmode="decimal"
          placeholder=${Number.isFinite(most) ? `最多${shortYuanText(most)}元` : '请输入金额'}
          value=${proposed ? shortYuanText(proposed) : ''}
          .check=${(typed: string) => refundAmountFault(typed, most)}
        ></input-row>
      </div>
      <h2>说明和照片（选填）</h2>
      <div class="card">
        <input-row
          name="memo"
          lines="3"
          maxlength="200"
          placeholder="照片能帮助卖家尽快处理"
          value=${text(start.MEMO)}
        ></input-row>
        <div class="inside">${photos}</div>
      </div>
    `,
    button: isChange ? '确认修改' : '提交申请',
    bottom: true,
    async send({ fee, memo }) {
      const form = {
        REFUND_TYPE: type.chosen!,
        REASON: reason.chosen!.id,
        REFUND_FEE: fenOf(Number(fee)) / 100,
        MEMO: memo,
        PICS: [...photos.photos],
      };
      if (isChange) {
        const refund = { REFUND_ID: text(start.REFUND_ID) };
        const findOut = async () => {
          // A refused one may be sent again as it was.
          const isOpen = await findIn(
            refundProcess,
            refund,
            ({ STATE }) => whole(STATE) !== RefundState.refused && {},
          );
          return isOpen && findIn(refundDetail, refund, (now) => textOf(now) === textOf(form) && {});
        };
        const changed = await post(modifyRefund, { ...refund, ...form }, { findOut });
        if (changed) await toastAndGoBack('修改成功', undefined, 'backtorefresh=1');
        return;
      }
      const goods = { ORDER_ID: text(start.ORDER_ID), SKU_ID: text(start.SKU_ID) };
      const asked = await post(
        applyForRefund,
        { ...goods, ...form },
        { findOut: () => findRefund(goods.ORDER_ID, goods.SKU_ID) },
      );
      if (!asked) return;
      await toastAndLeave('申请成功');
      openRefundSuccess(text(asked.REFUND_ID));
      await closeWhenDone();
    },
  });
}

const isChange = location.href.includes('modify');
const start = refundFormStart.openedFor();
setTitle(isChange ? '修改申请' : '填写申请');
if (start?.[isChange ? 'REFUND_ID' : 'ORDER_ID']) startApplication(start, isChange);
else startPage({ places: appPlaces, view: withValues(new NoData(), { text: '没有要退款的商品' }) });
