import { luckyNumbers } from '../../contract/draws';
import { post } from '../../framework/server/post';
import { texts } from '../../framework/server/sent';

/** The user's lucky numbers in an issue; undefined without an answer. */
export async function askNumbers(issue: {
  LUCK_SKU_ID: string;
  ISSUE: string;
}): Promise<string[] | undefined> {
  const mine = await post(luckyNumbers, issue, { cancelPrevious: true });
  return mine && texts(mine.LUCK_NOS);
}
