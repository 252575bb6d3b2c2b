import { readServerTime } from '../../framework/runtime/texts/serverTime';

export type TrialPhase = 'before' | 'running' | 'closed';

/**
 * Where a trial stands by now. One whose times cannot be read is closed: nobody must order what may be over. A
 * count-down-tool to the phase's end tells when to look again.
 */
export function evaluatePhase(startTime: string, endTime: string): TrialPhase {
  const now = new Date();
  const [start, end] = [startTime, endTime].map(readServerTime);
  if (!start || !end || now >= end) return 'closed';
  return now < start ? 'before' : 'running';
}
