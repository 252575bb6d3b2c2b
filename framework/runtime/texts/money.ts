/** Whole fen of an amount that came in yuan: 9.9 gives 990. All counting is done in fen. */
export const fenOf = (yuan: number): number => Math.round(yuan * 100);

/** "9.90" */
export const yuanText = (fen: number): string => (fen / 100).toFixed(2);

/** "9.9": the shortest form, for the names of amounts and for prices of tickets. */
export const shortYuanText = (fen: number): string => String(fen / 100);

/** "￥9.90" */
export const priceText = (fen: number): string => `￥${yuanText(fen)}`;

/** "+9.90" for money that arrives, "-9.90" for money that leaves. */
export const signedYuanText = (fen: number, write = yuanText): string => `${fen > 0 ? '+' : ''}${write(fen)}`;

/** "12试豆": beans are counted whole. */
export const beansText = (beans: number): string => `${Math.trunc(beans)}试豆`;
