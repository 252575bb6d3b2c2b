// What the page needs only after a tap. It comes in the second script.
import '../../domain/trials/LuckyNumbers';

export { settleTries } from '../../domain/trials/settleTries';
export { LuckPropModule } from './LuckPropModule';
