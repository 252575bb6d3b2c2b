/** The pages around a user's account, and the views of the login page, as their pages name them. */
export const accountPlaces = {
  AddrChoosePlace: { token: 'addrchoose', module: 'module=city-app&page=addrlist&biz=addrchoose' },
  AddrListPlace: { token: 'addrlist', module: 'module=city-app&page=addrlist' },
  BindPhonePlace: { token: 'bindphone', module: 'module=city-app&page=bindphone' },
  EditAddrPlace: { token: 'editaddr', module: 'module=city-app&page=newaddr&editaddr=1' },
  ICCardPlace: { token: 'iccard', module: 'module=city-app&page=iccard' },
  MsgLoginPlace: { token: 'msglogin' },
  NewAddrPlace: { token: 'newaddr', module: 'module=city-app&page=newaddr' },
  NickNamePlace: { token: 'nickname', module: 'module=city-app&page=nickname' },
  NoticeDetailPlace: { token: 'noticedetail', module: 'module=city-app&page=noticedetail' },
  NoticePlace: { token: 'notice', module: 'module=city-app&page=notice', rv: true },
  PointTaskPlace: {
    token: 'pointtask',
    module: 'module=city-app&page=mypoint',
    rv: true,
    titleHidden: true,
  },
  PwdLoginPlace: { token: 'pwdlogin' },
  RegisterPlace: { token: 'register' },
  SKUPlace: { token: 'shopsku', module: 'module=shop-app&page=sku', titleHidden: true },
  SetLoginPwdPlace: { token: 'setloginpwd', module: 'module=city-app&page=setloginpwd' },
  TicketDetailPlace: { token: 'ticketdetail', module: 'module=city-app&page=ticketdetail' },
  TicketInvalidPlace: {
    token: 'ticketlosestate=2',
    module: 'module=city-app&page=invalidticketlist&state=2',
  },
  TicketListPlace: { token: 'ticketlist', module: 'module=city-app&page=ticketlist', rv: true },
  TrialSkuDetailPlace: {
    token: 'trialskudetail',
    module: 'module=trial-app&page=trialskudetail',
    titleHidden: true,
  },
  TryLuckDetailPlace: {
    token: 'tryluckdetail',
    module: 'module=trial-app&page=tryluckdetail',
    titleHidden: true,
  },
  WXLoginAndBindPhonePlace: {
    token: 'wxloginandbindphone',
    module: 'module=city-app&page=login',
    titleHidden: true,
  },
};
