import { ApplicationState } from '../../contract/cards';
/** What an application for a card of plastic has come to, by its "APPLY_STATE", and the colour of the word. */
export const applicationStates: Record<number, { word: string; colour: string } | undefined> = {
  [ApplicationState.unpaid]: { word: '未支付', colour: 'var(--dark-red)' },
  [ApplicationState.paid]: { word: '已支付', colour: 'var(--dark-blue)' },
  [ApplicationState.sent]: { word: '已发货', colour: 'var(--text-second)' },
  [ApplicationState.refused]: { word: '开卡失败', colour: 'var(--dark-red)' },
};
