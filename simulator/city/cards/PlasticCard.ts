export interface PlasticCard {
  number: string;
  /** 0 ordinary, 1 pupils, 2 elders, 3 love card, 4 the city's own. */
  type: number;
  name: string;
  idNumber: string;
  /** Fen. */
  balance: number;
}

/** Cards of plastic whose holders can be told by name, identity number and card number, two of which are enough. */
export const plasticCards: PlasticCard[] = [
  { number: '9800010001', type: 0, name: '王小满', idNumber: '980102199205211228', balance: 42_50 },
  { number: '9800010002', type: 1, name: '王乐乐', idNumber: '980102201506014512', balance: 8_00 },
  { number: '9800010003', type: 2, name: '王建国', idNumber: '980102195503126619', balance: 0 },
  { number: '9800010004', type: 4, name: '林晓岚', idNumber: '980102199003071234', balance: 120_00 },
  { number: '9800010005', type: 0, name: '林晓岚', idNumber: '980102199003071234', balance: 15_60 },
  { number: '9800010006', type: 3, name: '陈立', idNumber: '98010219881111331X', balance: 30_00 },
];
