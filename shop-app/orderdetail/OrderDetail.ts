import type { Order as OrderRecord } from '../../contract/orders';
import { type DeliveryAddress, readAddress } from '../../domain/address/readAddress';
import { type Order, readOrder } from '../../domain/orders/Order';
import type { OrderHandOver } from '../../domain/orders/openOrderDetail';
import { paymentName } from '../../domain/pay/paymentName';
import { beansText, priceText } from '../../framework/runtime/texts/money';
import { fen, number, type Sent, text } from '../../framework/server/sent';

/** An order as its own page shows it. */
export interface OrderDetail extends Order {
  /** What the goods cost without carriage and coupon. */
  goodsPrice: string;
  carriage: string;
  /** Empty without one. */
  coupon: string;
  /** What it was paid with. */
  payment: string;
  address?: DeliveryAddress;
  /** As the city writes them; empty for none. */
  payDeadline: string;
  receiptDeadline: string;
}

export function readOrderDetail(sent: Sent<OrderRecord>, known?: OrderHandOver): OrderDetail {
  const order = readOrder(sent, known);
  const { fee, price, isInBeans } = order;
  const [carriage, coupon] = [fen(sent.CARRY_FEE), fen(sent.COUPON_FEE)];
  const address = readAddress(sent.ADDR ?? {});
  return {
    ...order,
    goodsPrice: isInBeans ? price : price && priceText(fee + coupon - carriage),
    carriage: priceText(carriage),
    coupon: coupon ? (isInBeans ? beansText(number(sent.COUPON_FEE)) : `-${priceText(coupon)}`) : '',
    payment: paymentName(sent),
    // Servers also send an empty record for none.
    address: address.receiver || address.address ? address : undefined,
    payDeadline: text(sent.PAY_DEADLINE),
    receiptDeadline: text(sent.RECEIPT_DEADLINE),
  };
}
