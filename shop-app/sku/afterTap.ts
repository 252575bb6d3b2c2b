// What the page needs only after a tap. It comes in the second script.
export { atOnce, intoCart } from './purchases';
export { SKUPopModule } from './SKUPopModule';
export { shareGoods, showToService } from './tellOfGoods';
