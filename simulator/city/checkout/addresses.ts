import {
  type Address,
  type AddressForm,
  addAddress,
  addressList,
  deleteAddress,
  updateAddress,
} from '../../../contract/addresses';
import { answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { wang } from '../Residents';

const home: Address[] = [
  {
    ADDR_ID: '8001',
    NAME: wang.nickname!,
    PHONE: wang.phone,
    AREA_CODE: '980102',
    AREA_NAME: '青澜省泓岭市云台区',
    ADDR_DETAIL: '柳岸路8号3幢二单元1602室',
    IS_DEFAULT: 1,
  },
  {
    ADDR_ID: '8002',
    NAME: '王建国（爸爸）',
    PHONE: '13912345678',
    AREA_CODE: '990121',
    AREA_NAME: '南屏省竹沅市石桥县',
    ADDR_DETAIL: '老街村委会旁边第三家，白墙红门，到了请打电话，快递可以放在隔壁小卖部',
    IS_DEFAULT: 0,
  },
];

const check = ({ NAME, PHONE, AREA, DETAIL_ADDR }: AddressForm) => {
  if (!NAME.trim() || !DETAIL_ADDR.trim()) throw new Refusal('ADR100001', '请填写收货人和详细地址');
  // Who takes the goods may have no mobile phone.
  if (!PHONE.trim()) throw new Refusal('ADR100002', '请填写电话');
  if (!AREA) throw new Refusal('ADR100003', '请选择所在地区！');
};

/** Where users have goods sent to. One address may be the default. */
export const addresses: CityPart = (city) => {
  city.residents.withPhone(wang.phone)!.addresses.push(...structuredClone(home));
  let lastId = 8002;

  const keep = (user: CityUser, ADDR_ID: string, form: AddressForm) => {
    check(form);
    const { NAME, PHONE, AREA_CODE, AREA, DETAIL_ADDR } = form;
    const IS_DEFAULT = form.IS_DEFAULT === '1' ? 1 : 0;
    if (IS_DEFAULT) for (const other of user.addresses) other.IS_DEFAULT = 0;
    const address = {
      ADDR_ID,
      NAME,
      PHONE,
      AREA_CODE,
      AREA_NAME: AREA,
      ADDR_DETAIL: DETAIL_ADDR,
      IS_DEFAULT,
    };
    const known = user.addresses.find((one) => one.ADDR_ID === ADDR_ID);
    if (known) Object.assign(known, address);
    else user.addresses.push(address);
  };
  const checkKnown = ({ addresses }: CityUser, id: string) => {
    if (!addresses.some(({ ADDR_ID }) => ADDR_ID === id)) throw new Refusal('ADR100004', '地址不存在');
  };

  return [
    answerUser(addressList, (_, { addresses }) => ({
      COUNT: addresses.length,
      LIST: addresses.toSorted((one, other) => other.IS_DEFAULT - one.IS_DEFAULT),
    })),
    answerUser(addAddress, (form, user) => {
      const ADDR_ID = String(++lastId);
      keep(user, ADDR_ID, form);
      return { ADDR_ID };
    }),
    answerUser(updateAddress, ({ ADDR_ID, ...form }, user) => {
      checkKnown(user, ADDR_ID);
      keep(user, ADDR_ID, form);
      return {};
    }),
    answerUser(deleteAddress, ({ ADDR_ID }, user) => {
      checkKnown(user, ADDR_ID);
      user.addresses = user.addresses.filter((one) => one.ADDR_ID !== ADDR_ID);
      return {};
    }),
  ];
};
