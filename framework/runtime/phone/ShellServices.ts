/** Everything that a page can ask of the phone: service object, action, arguments, answer. */
export interface ShellServices {
  x_ui: {
    /** Answers 0 for the confirm button, else the user chose the other one. */
    showDialog(title: string, msg: string, confirm: string, cancel: string): number;
    onFinishRefresh(): void;
    setTitle(title: string): void;
    /** JSON text of one item, of an array for the right side. */
    setLeftItem(menuitem: string): void;
    setRightItem(menuitems: string): void;
    removeAllRightItem(): void;
    /** JSON text of entries {value, label}. Fails with "usercancel". */
    showActionSheet(title: string, labels: string): string;
    /** JSON text of entries {value, label, selected}. Fails with "usercancel". */
    showDatePicker(labels: string): string;
    /** Dates as "yyyy-MM-dd" or "yyyy-MM". Fails with "usercancel". */
    showCustomDatePicker(startdate: string, enddate: string, defaultdate: string): string;
    setRefreshFlag(flag: boolean): void;
    reload(): void;
    /** JSON text of options {oid, oname, oimgurl, selected}. Answers the "oid". */
    showOptionPicker(title: string, desc: string, options: string): string;
    setTitleBarVisible(show: boolean): void;
  };
  x_system: {
    getDeviceInfo(): string;
    getOSVersion(): string;
    /** 0 unknown, 1 mobile, 2 Wi-Fi. */
    getNetworkType(): number;
    getPushCID(): string;
    cleanCache(): void;
    photoPicker(maxSelect: number, width: number, height: number): string;
    addressPicker(selectcode: string): string;
    improveBrightness(): void;
    resetBrightness(): void;
    setAutoBrightness(auto: boolean): void;
    setWindowsBrightness(brightness: number): void;
    getWindowsBrightness(): number;
    isAutoBrightness(): boolean;
    registerPushListener(messageId: string, callback: string): void;
    unRegisterPushListener(messageId: string): void;
    uploadFiles(request: string): string;
    takePhotoByArea(width: number, height: number): string;
    viewImageList(addresses: string): void;
    closeApp(): void;
    openBrowser(url: string): void;
    openWindowUrl(url: string, wscale: number, hscale: number): void;
    setCache(key: string, value: string): void;
    getCache(key: string): string;
    removeCache(key: string): void;
    clearCache(): void;
    getAppVersionInfo(): string;
    checkAppVersion(): void;
    openBusLineMap(lineId: string, direction: number, unifiedId: string): void;
  };
  x_location: {
    isGPSOpen(): boolean | string;
    openGPSSetting(): void;
    startService(): void;
    stopService(): void;
    getCurrentPosition(): string;
    openGaoDeAppByCurrentPosition(longitude: string, latitude: string): void;
  };
  x_scanner: {
    scanQRCode(): string;
    /** Answers the picture as Base64 text. */
    encodeQRCode(qrCode: string, width: number): string;
  };
  x_thirdparty: {
    doPayment(payment: string, payInfo: string): void;
    getPaymentSupportList(): string;
    doOnekeyShare(title: string, content: string, picUrl: string, url: string): void;
    doAuthorizedLogin(thirdPartyName: string): string;
    doRecordEvent(eventId: string, eventInfo: string, count: number): void;
    doMapBusLineShow(line: string, direction: string | number, longitude: string, latitude: string): void;
    getNewsList(channelId: string, num: number, cutVideos: boolean): string;
    openNewsDetail(newsinfo: string): void;
    getAdInfo(adChannelId: string): string;
    adClick(adId: string): void;
    getArrayPayMessage(phone: string, externalId: string): string;
    openArrayPayAuthentication(phone: string, externalId: string): string;
    openArrayPayAccount(phone: string, externalId: string, iconUrl: string): void;
    openCardAuthentication(phone: string, externalId: string): string;
    openCardRecharge(userId: string, sessionId: string): void;
  };
  x_customerservice: {
    setUserInfo(uid: string, name: string, mobilePhone: string, headImage: string): void;
    logout(): void;
    openServiceActivity(title: string, groupId: number, source: string): void;
    openServiceActivityWithFAQ(title: string, groupId: number, faqGroupId: number, source: string): void;
    openServiceActivitySendProduct(title: string, groupId: number, source: string, product: string): void;
    getUnreadCount(): number;
  };
}

/** The name of something that a page can ask. */
export type ShellAction = {
  [Service in keyof ShellServices]: keyof ShellServices[Service];
}[keyof ShellServices];
