import type { Place } from '../../framework/runtime/places/places';

// The pages of city-app that others open by name.

export const AddrChoosePlace: Place = {
  token: 'addrchoose',
  module: 'module=city-app&page=addrlist&biz=addrchoose',
};
export const AddrListPlace: Place = { token: 'addrlist', module: 'module=city-app&page=addrlist' };
export const BindPhonePlace: Place = { token: 'bindphone', module: 'module=city-app&page=bindphone' };
export const EditAddrPlace: Place = { token: 'editaddr', module: 'module=city-app&page=newaddr&editaddr=1' };
export const HomePlace: Place = { token: 'home', module: 'module=city-app&page=home', rv: true };
export const ICCardPlace: Place = { token: 'iccard', module: 'module=city-app&page=iccard', rv: true };
export const NewAddrPlace: Place = { token: 'newaddr', module: 'module=city-app&page=newaddr' };
export const NickNamePlace: Place = { token: 'nickname', module: 'module=city-app&page=nickname' };
export const NoticeDetailPlace: Place = {
  token: 'noticedetail',
  module: 'module=city-app&page=noticedetail',
};
export const NoticePlace: Place = { token: 'notice', module: 'module=city-app&page=notice', rv: true };
export const PointTaskPlace: Place = {
  token: 'pointtask',
  module: 'module=city-app&page=mypoint',
  rv: true,
  titleHidden: true,
};
export const SetLoginPwdPlace: Place = { token: 'setloginpwd', module: 'module=city-app&page=setloginpwd' };
export const TicketDetailPlace: Place = {
  token: 'ticketdetail',
  module: 'module=city-app&page=ticketdetail',
};
export const TicketInvalidPlace: Place = {
  token: 'ticketlosestate=2',
  module: 'module=city-app&page=invalidticketlist&state=2',
  rv: true,
};
export const TicketListPlace: Place = {
  token: 'ticketlist',
  module: 'module=city-app&page=ticketlist',
  rv: true,
};
/** The login page. It names the view so that binds a phone after a login through WeChat. */
export const WXLoginAndBindPhonePlace: Place = {
  token: 'wxloginandbindphone',
  module: 'module=city-app&page=login',
  titleHidden: true,
};
export const FeedBackPlace: Place = { token: 'feedback', module: 'module=city-app&page=feedback' };
export const MemberCenterPlace: Place = {
  token: 'membercenter',
  module: 'module=city-app&page=membercenter',
  titleHidden: true,
};
export const ModifyLoginPWDPlace: Place = {
  token: 'modifyloginpwd',
  module: 'module=city-app&page=modifyloginpwd',
};
export const OutPagePlace: Place = { token: 'outpage', module: 'module=city-app&page=outpage' };
export const PersonalInfoPlace: Place = {
  token: 'personalinfo',
  module: 'module=city-app&page=personalinfo',
};
export const SettingsPlace: Place = { token: 'settings', module: 'module=city-app&page=settings' };
