import { accounts } from './accounts';
import { ads } from './ads';
import type { CityPart } from './answer';
import { bus } from './bus/bus';
import { cityNews } from './cityNews';
import { messages } from './messages';
import { points } from './points';
import { system } from './system';

/** Every part of the city. */
export const parts: CityPart[] = [accounts, ads, bus, cityNews, messages, points, system];
