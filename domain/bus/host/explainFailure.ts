import { textGlobal } from '../../../framework/runtime/globals';
import { toast } from '../../../framework/runtime/toast';
import { errorTexts } from '../../../framework/server/errorTexts';
import { type CallFailure, HTTPException } from '../../../framework/server/failures';

const beingRepaired = (code: string | number) => `程序员哥哥正在紧急修复中...(${code})`;

async function explainRefusal(code: string): Promise<void> {
  const texts = await errorTexts(textGlobal('error_txt'));
  const known = texts.filter(({ key, text }) => key === code && text);
  for (const { text } of known) toast(text);
  if (texts.length && !known.length) toast(beingRepaired(code));
}

/** What bus pages say when a call fails: the operator has words for each code. */
export function explainFailure(failure: CallFailure): void {
  if (!(failure instanceof HTTPException)) explainRefusal(failure.code);
  else toast(failure.status > 0 ? beingRepaired(failure.status) : '网络好像开小差咯');
}
