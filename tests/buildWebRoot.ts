/** Builds what the stories open, once for all of them. */
export { buildWebRoot as default } from '../tools/buildWebRoot';
