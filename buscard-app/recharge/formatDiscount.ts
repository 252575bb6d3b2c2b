/** "9.5折", " 8 折 " with a blank that stays: the digit alone is narrow. Empty when nothing is saved. */
export function formatDiscount(discount: string): string {
  if (!discount || discount.startsWith('10')) return '';
  return discount.includes('.') ? `${discount}折` : `${discount} 折\u00a0`;
}
