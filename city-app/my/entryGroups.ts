import { type EnterRow, enterlistGlobal, numlistGlobal } from '../../framework/runtime/globals';
import { isRecord } from '../../framework/runtime/isRecord';
import { text, whole } from '../../framework/server/sent';
import { plainText } from '../../framework/widgets/texts/plainText';

/** Operators write the rows, their words as markup: any value may be missing, be "null" or a number. */
const readRow = ({ icon, name, text: note, url, needLogin, plugin }: EnterRow): EnterRow => ({
  icon: text(icon),
  name: plainText(text(name)),
  text: plainText(text(note)),
  url: text(url),
  needLogin: text(needLogin),
  plugin: isRecord(plugin) ? plugin : undefined,
});

/** The configured rows in their groups. The next of the listed numbers tells which row begins one. */
export function entryGroups(): EnterRow[][] {
  const [...begins] = numlistGlobal();
  let group: EnterRow[] = [];
  const groups = [group];
  for (const [number, row] of enterlistGlobal().entries()) {
    if (whole(begins[0]) === number) {
      begins.shift();
      group = [];
      groups.push(group);
    }
    group.push(readRow(row));
  }
  return groups.filter(({ length }) => length);
}
