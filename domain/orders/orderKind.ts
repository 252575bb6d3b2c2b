import { textHandOver } from '../../framework/runtime/handOver';

/** The kind of the order that a result page is about: "5" a trial, "4" one without comments, any other a plain one. */
export const orderKind = textHandOver('slkfjlasjordertype114', 'user');
