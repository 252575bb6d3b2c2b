import type { MemberLevel, Membership, Privilege as SentPrivilege } from '../../contract/membership';
import { textGlobal } from '../../framework/runtime/globals';
import { list, number, type Sent, text, whole } from '../../framework/server/sent';

export interface Level {
  code: string;
  name: string;
  note: string;
  picture: string;
  /** Percent of the way to the next level. */
  progress: number;
}

/** Where the user stands among the members. */
export interface Member {
  picture: string;
  text: string;
  /** Code of the user's level. */
  level: string;
  levels: Level[];
  ranking: number;
  rankingText: string;
}

/** A level that holds the user's value shows the progress; those before it are done, those after it are not begun. */
function readLevel(sent: Sent<MemberLevel>, member: Sent<Membership>): Level {
  const lower = whole(sent.LOWER, 0);
  const upper = whole(sent.UPPER, -1);
  const value = whole(member.VALUE, 0);
  const isReached = whole(member.RANKING, 0) >= lower;
  const progress = upper === -1 || value <= upper ? number(member.PROGRESS) : 100;
  return {
    code: text(sent.GRADE_CODE),
    name: text(sent.NAME),
    note: text(sent.NOTE),
    picture: text(isReached ? sent.PIC : sent.PIC_GREY),
    progress: value < lower ? 0 : progress,
  };
}

export const readMember = (member: Sent<Membership>): Member => ({
  picture: text(member.PANEL_PIC),
  text: text(member.PANEL_TEXT),
  level: text(member.GRADE_CODE),
  levels: list(member.GRADE_LIST).map((level) => readLevel(level, member)),
  ranking: whole(member.RANKING, 0),
  rankingText: text(member.RANKING_TEXT),
});

/** What a level brings. */
export interface Privilege {
  name: string;
  picture: string;
  /** Where its rules stand; empty when nobody knows. */
  link: string;
}

const TYPES = ['badge', 'bean', 'birth', 'coupon', 'ticket', 'try'] as const;

export function readPrivilege({ NAME, PIC, TYPE, URL }: Sent<SentPrivilege>): Privilege {
  const type = TYPES.find((known) => known === TYPE);
  const link = text(URL) || (type ? textGlobal(`priviege_url_${type}`) : '');
  return { name: text(NAME), picture: text(PIC), link };
}
