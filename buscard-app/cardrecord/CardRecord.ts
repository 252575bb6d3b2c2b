import { type ApplicationRecord, type LossRecord, LossState } from '../../contract/applications';
import { applicationStates } from '../../domain/cards/applicationStates';
import { type CardKindFace, cardKindOf } from '../../domain/cards/cardKinds';
import { type Sent, text, whole } from '../../framework/server/sent';

/** An application for a card of plastic, or the report of a lost one. */
export interface CardRecord {
  /** Of an application: it has a page of its own. */
  id: string;
  kind: CardKindFace;
  /** Undefined for one that nobody knows yet. */
  state?: { word: string; colour: string };
  lines: string[];
}

const lossStates: typeof applicationStates = {
  [LossState.reported]: { word: '未受理', colour: 'var(--dark-blue)' },
  [LossState.registered]: { word: '已挂失', colour: 'var(--text-second)' },
  [LossState.refused]: { word: '已拒绝', colour: 'var(--dark-red)' },
};

const bikeTexts: Partial<Record<number, string>> = { 0: '未开通自行车租赁功能', 1: '已开通自行车租赁' };

/** Empty for what the city does not say. */
const line = (label: string, value: unknown, unit = '') => text(value) && label + text(value) + unit;

export const readApplyRecord = (record: Sent<ApplicationRecord>): CardRecord => ({
  id: text(record.APPLY_RECORD_ID),
  kind: cardKindOf(record.CARD_TYPE),
  state: applicationStates[whole(record.APPLY_STATE)],
  lines: [
    line('订单编号：', record.ORDER_NO),
    line('申请时间：', record.APPLY_DATE),
    line('金额：', record.TOTAL_AMOUNT, '元'),
  ],
});

export function readLossRecord(record: Sent<LossRecord>): CardRecord {
  return {
    id: '',
    kind: cardKindOf(record.CARD_TYPE),
    state: lossStates[whole(record.STATE)],
    lines: [
      line('卡号：', record.CARD_NO) || '卡号未知',
      line('申请时间：', record.LOSS_DATE),
      bikeTexts[whole(record.RENT_BIKE)] ?? '',
    ],
  };
}
