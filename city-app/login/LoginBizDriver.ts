import { SmsForm } from '../../domain/account/SmsForm';
import { WXLoginAndBindPhonePlace } from '../../domain/places/cityPlaces';
import type { BizDriver } from '../../framework/page/startPage';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleBackEvent } from '../../framework/runtime/events';
import { hideTitleBar } from '../../framework/runtime/phone/titleBar';
import type { Place } from '../../framework/runtime/places/places';
import { goHome } from '../../framework/runtime/places/routers';
import { appSession, isLoggedIn } from '../../framework/runtime/store/session';
import { leavePage } from '../../framework/runtime/visit';
import type { LoginNavigation, RegisterMode } from './LoginNavigation';
import type { LoginPage, LoginPageActions } from './LoginPage';
import { loadDeviceInfo } from './loginParameters';
import { MsgLoginPlace, PwdLoginPlace, RegisterPlace } from './loginPlaces';
import { MsgLoginBizDriver } from './MsgLoginBizDriver';
import { PwdLoginBizDriver } from './PwdLoginBizDriver';
import { PwdLoginView } from './PwdLoginView';
import { RegisterBizDriver } from './RegisterBizDriver';
import { WxLoginBindPhoneBizDriver } from './WxLoginBindPhoneBizDriver';
import { WxLoginBindPhoneView } from './WxLoginBindPhoneView';
import { XPlaceController } from './XPlaceController';

/** One of the page's views, with the driver that works for it. */
interface Activity {
  readonly title: string;
  readonly view: HTMLElement;
  /** The view is shown, perhaps again. */
  start(): void;
}

/** Leads through the views of the login page. */
export class LoginBizDriver implements BizDriver, LoginPageActions, LoginNavigation {
  private readonly controller = new XPlaceController((place) => this.show(place));
  private readonly registration = new RegisterBizDriver(new SmsForm(), this);
  private readonly activities = new Map<Place, Activity>([
    [PwdLoginPlace, new PwdLoginBizDriver(new PwdLoginView(), this)],
    [MsgLoginPlace, new MsgLoginBizDriver(new SmsForm())],
    [RegisterPlace, this.registration],
    [WXLoginAndBindPhonePlace, new WxLoginBindPhoneBizDriver(new WxLoginBindPhoneView(), this)],
  ]);

  private sessionBefore = '';

  constructor(private readonly page: LoginPage) {
    page.actions = this;
    // The phone may load the page anew while the user reads the message with the code: the address knows the view.
    const { hash } = location;
    this.registration.mode = history.state ?? 'recovery';
    this.openPwdLogin();
    const before = [...this.activities.keys()].find(({ token }) => hash === `#${token}:`);
    if (before) this.controller.goTo(before);
  }

  onPageStart(): void {
    hideTitleBar();
    loadDeviceInfo();
    this.sessionBefore = appSession.id;
  }

  /** The user may have logged in on another login page above this one. */
  onPageResume(): void {
    if (isLoggedIn() && appSession.id !== this.sessionBefore) fire(new ModuleBackEvent('', true));
  }

  private show(place: Place): void {
    const activity = this.activities.get(place)!;
    this.page.heading = activity.title;
    this.page.canRegister = place === PwdLoginPlace;
    this.page.showView(activity.view);
    activity.start();
    history.replaceState(this.registration.mode, '', `#${place.token}:`);
  }

  /** A page whose call was refused would only send the user here again: the way back leads home. */
  back(): void {
    if (this.controller.back()) return;
    if (new URLSearchParams(location.search).get('backtoroot') !== '1') fire(new ModuleBackEvent());
    else leavePage(goHome);
  }

  register(): void {
    this.openRegister('register');
  }

  openPwdLogin(): void {
    this.controller.goTo(PwdLoginPlace);
  }

  openMsgLogin(): void {
    this.controller.goTo(MsgLoginPlace);
  }

  openRegister(mode: RegisterMode): void {
    this.registration.mode = mode;
    this.controller.goTo(RegisterPlace);
  }

  openWXLoginAndBindPhone(): void {
    this.controller.goTo(WXLoginAndBindPhonePlace);
  }
}
