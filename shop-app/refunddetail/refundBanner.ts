import { RefundState } from '../../contract/refunds';
import type { StateBanner } from '../../domain/orders/OrderStateModule';
import { failIcon, refundIcon, successIcon, timeIcon, truckIcon } from '../../framework/widgets/icons/icons';
import type { Refund } from './Refund';

/** Who has to do what next. */
const banners: Record<number, StateBanner> = {
  [RefundState.withdrawn]: { icon: failIcon, title: '退款已关闭' },
  [RefundState.refused]: { icon: failIcon, title: '退款失败', hint: '卖家没有同意退款' },
  [RefundState.done]: { icon: successIcon, title: '退款成功', hint: '款项已原路退回' },
  [RefundState.asked]: { icon: timeIcon, title: '等待卖家处理', hint: '卖家会尽快审核您的申请' },
  [RefundState.toBeReturned]: {
    icon: refundIcon,
    title: '请寄回商品',
    hint: '寄出后请点“退货”，填写物流单号',
  },
  [RefundState.approved]: { icon: timeIcon, title: '等待退款', hint: '申请已通过，款项将原路退回' },
};
const sentBack: StateBanner = { icon: truckIcon, title: '等待卖家收货', hint: '卖家收到商品后会退款' };

/** What the seller wrote last takes the place of the usual hint. */
export function refundBanner({ state, isSentBack, steps }: Refund, isAsking: boolean): StateBanner {
  if (!steps) return { icon: timeIcon, title: isAsking ? '正在查询进度' : '暂时查不到进度' };
  const banner = isSentBack ? sentBack : (banners[state] ?? { icon: timeIcon, title: '退款处理中' });
  return { ...banner, hint: steps[0]?.note || banner.hint };
}
