export const isAndroidAgent = (): boolean => /Android|Adr/.test(navigator.userAgent);
