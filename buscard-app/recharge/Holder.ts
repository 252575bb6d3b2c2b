/** Whose card a phone number leads to, as far as the city has said. */
export interface Holder {
  phone: string;
  state: 'asked' | 'unknown' | 'open' | 'frozen' | 'not open';
  name: string;
}

/** Enough of a name to know somebody by, and no more. */
function maskedName(name: string): string {
  const characters = [...name];
  return characters.length === 2 ? characters[1]! : characters.slice(1, -1).join('');
}

export function holderText({ state, name }: Holder): string {
  switch (state) {
    case 'asked':
      return '正在核对...';
    case 'unknown':
      return '未能核对此号码';
    case 'open':
      return `此号码已开通云卡(${maskedName(name)})`;
    case 'frozen':
      return '此号码云卡已被冻结';
    case 'not open':
      return '此号码暂未开通云卡';
  }
}
