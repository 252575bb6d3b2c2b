// What the page needs only after a tap. It comes in the second script.
export { shareDraw } from '../../domain/trials/shareDraw';
export { showNumbers } from './showNumbers';
export { triesChooser } from './triesChooser';
