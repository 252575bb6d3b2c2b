import { IcCardType } from '../../../contract/cards';

export interface PlasticCard {
  number: string;
  type: IcCardType;
  name: string;
  idNumber: string;
  /** Fen. */
  balance: number;
}

/** Cards of plastic whose holders can be told by name, identity number and card number, two of which are enough. */
export const plasticCards: PlasticCard[] = [
  {
    number: '9800010001',
    type: IcCardType.ordinary,
    name: '王小满',
    idNumber: '980102199205211228',
    balance: 42_50,
  },
  {
    number: '9800010002',
    type: IcCardType.pupils,
    name: '王乐乐',
    idNumber: '980102201506014512',
    balance: 8_00,
  },
  {
    number: '9800010003',
    type: IcCardType.elders,
    name: '王建国',
    idNumber: '980102195503126619',
    balance: 0,
  },
  {
    number: '9800010004',
    type: IcCardType.city,
    name: '林晓岚',
    idNumber: '980102199003071234',
    balance: 120_00,
  },
  {
    number: '9800010005',
    type: IcCardType.ordinary,
    name: '林晓岚',
    idNumber: '980102199003071234',
    balance: 15_60,
  },
  {
    number: '9800010006',
    type: IcCardType.love,
    name: '陈立',
    idNumber: '98010219881111331X',
    balance: 30_00,
  },
];
