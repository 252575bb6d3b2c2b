/** How many pieces one user can have, and what they hear who want more. Without a quota only the stock counts. */
export const pieceLimit = (stock: number, quota = 0): { pieces: number; message: string } =>
  quota > 0 && quota < stock
    ? { pieces: quota, message: `限购${quota}件` }
    : { pieces: stock, message: '库存不足' };
