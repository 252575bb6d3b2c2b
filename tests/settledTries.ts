/** What the page of a draw leaves for the checkout: five tries for an umbrella, in beans or, with 2, in yuan. */
export const settledTries = (payMode: 1 | 2): Record<string, string> => ({
  wprmlkjgplkdjf5443: JSON.stringify({
    PAY_MODE: payMode,
    // Amounts come as texts too.
    PAY_FEE: payMode === 1 ? 15 : '1.5',
    POINTS: 600,
    STORE_NAME: '湖畔生活馆',
    TITLE: '晴雨伞 三折',
    ADDR: {
      ADDR_ID: '8001',
      NAME: '王小满',
      PHONE: '13800138000',
      AREA_NAME: '泓岭市',
      ADDR_DETAIL: '花园路1号',
    },
    LUCK_SKU: {
      LUCK_SKU_ID: 9102,
      ISSUE: 4,
      SKU_NUM: 5,
      PIC: '',
      TITLE: '晴雨伞 三折',
      PROPS_NAME: '藏青',
      PAY_PRICE: { 1: 3, 2: 0.3 },
      LIST_PRICE: 59,
    },
  }),
});
