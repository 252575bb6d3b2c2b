import { apiCall, type NoParameters } from './ApiCall';

export interface MemberLevel {
  GRADE_CODE: string;
  NAME: string;
  NOTE: string;
  /** What a user's value is compared with, both ends included. UPPER is -1 for the highest level. */
  LOWER: number;
  UPPER: number;
  PIC: string;
  /** For a level that is not reached yet. */
  PIC_GREY: string;
}

/** Where the user stands among the members. */
export interface Membership {
  PANEL_PIC: string;
  PANEL_TEXT: string;
  GRADE_CODE: string;
  VALUE: number;
  /** On the scale of the levels, as VALUE is. */
  RANKING: number;
  RANKING_TEXT: string;
  /** Percent of the level that is done, such as "35". */
  PROGRESS: string;
  GRADE_LIST: MemberLevel[];
}

export const membership = apiCall<NoParameters, Membership>('trip/grades/info');

/** What a level brings. It leads to the rules of its type, or to its own address. */
export interface Privilege {
  NAME: string;
  PIC: string;
  TYPE?: 'badge' | 'bean' | 'birth' | 'coupon' | 'ticket' | 'try';
  URL?: string;
}

export const privileges = apiCall<{ GRADE_CODE: string }, { LIST: Privilege[] }>('trip/grades/privileges');
