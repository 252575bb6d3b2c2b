import { timeText } from '../../framework/runtime/texts/serverTime';

/** The day on the city's clocks: each has its own tasks. */
export const today = () => timeText(new Date(), 'yyyy-MM-dd');
