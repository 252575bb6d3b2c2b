/** Says what is wrong with a text; nothing when it is right. */
type Check = (text: string) => string;

interface Field {
  label: string;
  placeholder: string;
  check: Check;
}

/** What an address form says, and how strict it is. The texts are those for a new address and for one that is edited. */
interface AddressForm {
  titles: { add: string; edit: string };
  receiver: Field;
  phone: Field;
  area: string;
  detail: Field;
  /** Without an area it asks for nothing else. */
  areaFirst: boolean;
  /** A box makes the address the default one, else a second button. */
  defaultBox: boolean;
  saved: { add: string; edit: string };
  /** Empty where the page closes without a word. */
  deleted: string;
  /** The page below gets the id of the address. */
  givesId: boolean;
}

const AREA_HINT = '街道、楼号、门牌';

const lengthOf = (text: string): number => [...text].length;
const needed =
  (message: string, check: Check = () => ''): Check =>
  (text) =>
    text ? check(text) : message;

export const addressForm: AddressForm = {
  titles: { add: '新建地址', edit: '编辑地址' },
  receiver: {
    label: '姓名',
    placeholder: '请输入姓名',
    check: needed('请输入姓名', (name) =>
      lengthOf(name) < 2 || lengthOf(name) > 15 ? '收货人姓名：2-15个字以内' : '',
    ),
  },
  phone: {
    label: '电话',
    placeholder: '请输入电话',
    check: needed('请输入电话', (phone) => (/^1\d{10}$/.test(phone) ? '' : '请输入正确的电话')),
  },
  area: '地区',
  detail: {
    label: '详细地址',
    placeholder: AREA_HINT,
    check: needed('请输入详细地址', (detail) => (lengthOf(detail) > 50 ? '详细地址：50个字以内' : '')),
  },
  areaFirst: false,
  defaultBox: true,
  saved: { add: '地址保存成功', edit: '地址保存成功' },
  deleted: '地址已删除',
  givesId: true,
};

/** For who comes by way of the login page. */
export const loginAddressForm: AddressForm = {
  titles: { add: '新增收货地址', edit: '修改地址' },
  receiver: {
    label: '收件人',
    placeholder: '收件人',
    check: needed('收件人不能为空', (name) => (lengthOf(name) > 15 ? '收件人不得超过15字' : '')),
  },
  phone: { label: '手机号码', placeholder: '手机号', check: needed('手机号不能为空') },
  area: '所在地区',
  detail: { label: '详细地址', placeholder: AREA_HINT, check: needed('详细地址不能为空') },
  areaFirst: true,
  defaultBox: false,
  saved: { add: '地址添加成功！', edit: '地址已更新！' },
  deleted: '',
  givesId: false,
};
