/** What is wrong with the fields of an address. */
export const addressFaults = {
  receiver(name: string): string {
    if (!name) return '请输入姓名';
    return [...name].length < 2 || [...name].length > 15 ? '收货人姓名：2-15个字以内' : '';
  },
  phone(phone: string): string {
    if (!phone) return '请输入电话';
    return /^1\d{10}$/.test(phone) ? '' : '请输入正确的电话';
  },
  detail(detail: string): string {
    if (!detail) return '请输入详细地址';
    return [...detail].length > 50 ? '详细地址：50个字以内' : '';
  },
};
