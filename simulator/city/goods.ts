import { goodsDetail } from '../../contract/goods';
import { answer, type CityPart, Refusal } from './answer';
import { rechargeGoods } from './cards/rechargeGoods';

/** What can be bought, with its specifications. */
export const goods: CityPart = () => [
  answer(goodsDetail, ({ SPU_ID }) => {
    const detail = rechargeGoods.find((one) => one.SPU_ID === SPU_ID);
    if (!detail) throw new Refusal('SHP100007', '商品不存在或已下架');
    return detail;
  }),
];
