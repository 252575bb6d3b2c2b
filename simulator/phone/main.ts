import type { DeskEvent } from '../DeskEvent';
import { PhoneScreen } from './PhoneScreen';
import { DeskPanel } from './panel/DeskPanel';
import { SimulatedPhone } from './SimulatedPhone';
import { actionsOf } from './services/services';

// ?page=   the page that lies at the bottom of the stack; without it the home
// ?scene=  how things stand with the phone from the start, as JSON
const query = new URLSearchParams(location.search);
const screen = new PhoneScreen();
const phone = new SimulatedPhone(screen, actionsOf, JSON.parse(query.get('scene') ?? '{}'));
const panel = new DeskPanel(phone);
window.phone = phone;
document.querySelector('main')!.append(screen);
document.body.append(panel);

new EventSource('/desk/events').onmessage = ({ data }) => {
  const event: DeskEvent = JSON.parse(data);
  panel.addEvent(event);
  if (event.type === 'sms') phone.receive(event);
};
phone.start(query.get('page') ?? undefined);
