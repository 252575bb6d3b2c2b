import { textGlobal } from '../globals';
import { tellShell } from '../shell';

/** The page that the user comes from. */
export interface ServiceSourceBean {
  title: string;
  url: string;
  data?: string;
}

/** Opens the chat with the city's assistant. */
export const openServiceActivity = ({ title, url, data = '' }: ServiceSourceBean): void =>
  tellShell(
    'x_customerservice',
    'openServiceActivity',
    `智能${textGlobal('cityappname')}`,
    -1,
    JSON.stringify({ title, url, data }),
  );
