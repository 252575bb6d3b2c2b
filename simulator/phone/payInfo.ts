/** What a pay service tells its user about an order. */
interface PayOrder {
  text: string;
  large?: string;
}

/** Reads the order text that the server has prepared for a pay service; refuses one without its order. */
export function readPayInfo(payment: string, payInfo: string): PayOrder {
  const order = payment === 'WXPAY' ? readWechat(payInfo) : readAlipay(payInfo);
  if (!order) throw `not an order for ${payment}`;
  return order;
}

function readWechat(payInfo: string): PayOrder | undefined {
  const { prepayid } = parse(payInfo);
  return prepayid ? { text: `订单 ${prepayid}` } : undefined;
}

function readAlipay(payInfo: string): PayOrder | undefined {
  const content = new URLSearchParams(payInfo).get('biz_content');
  if (!content) return undefined;
  const { subject, total_amount: amount } = parse(content);
  return { text: subject ?? '订单', ...(amount && { large: `￥${amount}` }) };
}

function parse(text: string): Record<string, string | undefined> {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}
