import { oneAtATime } from './oneAtATime';

/** Does what the user sends off. Until it has ended, and on a page that is closing, further taps do nothing. */
export const submitOnce = oneAtATime();
