import { startCheckoutPage } from '../../domain/checkout/startCheckoutPage';
import { goodsKind } from './goodsKind';

const isOffline = new URLSearchParams(location.search).get('biz') === 'extractedpreorder';
startCheckoutPage(goodsKind(!isOffline));
