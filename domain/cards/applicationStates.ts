/** What an application for a card of plastic has come to, by its "APPLY_STATE", and the colour of the word. */
export const applicationStates: Record<number, { word: string; colour: string } | undefined> = {
  0: { word: '未支付', colour: 'var(--dark-red)' },
  1: { word: '已支付', colour: 'var(--dark-blue)' },
  2: { word: '已发货', colour: 'var(--text-second)' },
  [-1]: { word: '开卡失败', colour: 'var(--dark-red)' },
};
