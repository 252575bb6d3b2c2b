/** A plain browser shows the page, or WeChat's: no shell sees where it goes, or answers. */
export const isInBrowser = (): boolean => window.platform === false;
