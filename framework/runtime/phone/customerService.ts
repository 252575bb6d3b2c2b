import { textGlobal } from '../globals';
import { assignUrl } from '../places/routers';
import { tellShell } from './shell';

/** Calls the city's service by telephone. */
export const callService = (): void => assignUrl(`tel:${textGlobal('SERVICE_TEL')}`);

/** The page that the user comes from. */
export interface ServiceSourceBean {
  title: string;
  url: string;
  data?: string;
}

/** The goods that the user asks about. */
interface ProductInfoBean {
  title: string;
  desc: string;
  /** Such as its price. */
  note: string;
  picture: string;
  url: string;
}

const NO_GROUP = -1;
const chatTitle = () => `智能${textGlobal('cityappname')}`;
const sourceText = ({ title, url, data = '' }: ServiceSourceBean) => JSON.stringify({ title, url, data });
/** The chat opens pages of the app by their whole shell address. */
const shellAddress = (url: string) => (url.startsWith('kqapp') ? url : `kqapp://open/${url}`);

/** Opens the chat with the city's assistant. */
export const openServiceActivity = (source: ServiceSourceBean): void =>
  tellShell('x_customerservice', 'openServiceActivity', chatTitle(), NO_GROUP, sourceText(source));

/** Opens the chat with goods to talk about. */
export const openServiceActivitySendProduct = (source: ServiceSourceBean, product: ProductInfoBean): void =>
  tellShell(
    'x_customerservice',
    'openServiceActivitySendProduct',
    chatTitle(),
    NO_GROUP,
    sourceText({ ...source, url: shellAddress(source.url) }),
    JSON.stringify({ ...product, url: shellAddress(product.url) }),
  );
