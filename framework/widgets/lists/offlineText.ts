/** Stands where a page shows nothing new for want of reception, and keeps asking. */
export const OFFLINE = '网络不佳，恢复后自动更新';
