import type { DeskEvent } from '../DeskEvent';
import { followClock } from './followClock';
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

const computerTime = Date.now;
followClock(window, () => computerTime() + phone.city.minutesAhead * 60_000);

const events = new EventSource('/desk/events');
events.onmessage = ({ data }) => {
  const event: DeskEvent = JSON.parse(data);
  phone.receive(event);
  panel.addEvent(event);
};
// The first event says how things stand.
events.addEventListener('message', () => phone.start(query.get('page') ?? undefined), { once: true });
