// Tries the title bar and the answers of the older shell.

interface Item {
  icon: string;
  select: '0';
  onclick: string;
  title?: string;
}

declare const kq_navigation: { setRightItem(items: Item | Item[]): void };

const item = (icon: string, title?: string): Item => ({
  icon,
  select: '0',
  onclick: 'onBtnClick()',
  ...(title && { title }),
});

Object.assign(window, {
  go: () => kq_navigation.setRightItem(item('cart')),
  go2: () => kq_navigation.setRightItem(item('fav')),
  go3: () => kq_navigation.setRightItem([item('mhome', '首页'), item('mmy', '测试1'), item('share', '测试')]),
  onBtnClick: () => alert('onBtnClick'),
  // The older shell spells its longitude like this.
  onSucc: (msg: { latitude: number; lontitude: number }) =>
    alert(`succ:${msg.latitude} lon:${msg.lontitude}`),
  onFail: (msg: string) => alert(`fail${msg}`),
  onLogin: (_state: unknown, msg: string) => alert(msg),
});
