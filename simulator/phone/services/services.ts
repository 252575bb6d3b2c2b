/*
 * Looks up the service a page names and builds its actions for the given phone and page. The
 * actions are built anew on each call, so they act on whichever phone and page are passed in.
 */
import type { PhonePage } from '../PhonePage';
import type { SimulatedPhone } from '../SimulatedPhone';
import { barcodeScanner } from './barcodeScanner';
import { customerServicePlugin } from './customerServicePlugin';
import { locationPlugin } from './locationPlugin';
import type { Service } from './Service';
import { systemPlugin } from './systemPlugin';
import { thirdPartyPlugin } from './thirdPartyPlugin';
import { toolbar } from './toolbar';
import { uiPlugin } from './uiPlugin';

const services: Record<string, Service> = {
  UiPlugin: uiPlugin,
  Toolbar: toolbar,
  Toast: (phone) => ({ showShortBottom: (text: string) => phone.screen.toast(text) }),
  SystemPlugin: systemPlugin,
  LocationPlugin: locationPlugin,
  BarcodeScanner: barcodeScanner,
  ThirdPartyPlugin: thirdPartyPlugin,
  CustomerServicePlugin: customerServicePlugin,
};

/**
 * A name missing from the table yields an empty object, so callers can look up an action without
 * checking the service first.
 */
export const actionsOf = (service: string, phone: SimulatedPhone, page: PhonePage) =>
  services[service]?.(phone, page) ?? {};
