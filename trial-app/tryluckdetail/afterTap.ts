// What the page needs only after a tap. It comes in the second script.
import '../../domain/trials/LuckyNumbers';

export { shareDraw } from '../../domain/trials/shareDraw';
export { askNumbers } from './askNumbers';
export { joinDraw } from './joinDraw';
export { LuckPropModule } from './LuckPropModule';
