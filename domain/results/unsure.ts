import type { Place } from '../../framework/runtime/places/places';

/** The place of a result that the phone could not name: its page asks the city first. */
export const unsure = (place: Place): Place => ({ ...place, module: `${place.module}&unsure=1` });

/** Whether this page was opened so. */
export const isUnsure = (): boolean => new URLSearchParams(location.search).has('unsure');

/** What such a page says at first, and when the city knows nothing of the money. Its title promises no success. */
export const confirming = { state: 'waiting', title: '正在确认付款', barTitle: '支付结果' } as const;
export const notFound = { state: 'unknown', title: '暂未查到付款结果', barTitle: '支付结果' } as const;
