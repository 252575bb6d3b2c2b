import { handOver } from '../../framework/runtime/store/handOver';
import { text } from '../../framework/server/sent';
import { today } from './today';

/**
 * The action whose task is being completed: a page that closes before the city answers leaves it to the next one. On the
 * next day it would complete another task.
 */
export const begunAction = handOver('begunpointaction', 'user', ({ trigger, day }) =>
  day === today() ? { trigger: text(trigger), day } : undefined,
);
