import { registerWithShell, tellShell } from './shell';

/** An item on the right side of the title bar. A tap calls the page driver's onMenuSelect with the id. */
export interface MenuBean {
  id: string | number;
  text?: string;
  /** Icon name. */
  icon?: string;
}

export function setTitle(title: string): void {
  // The shell shows the document's until it can be told.
  document.title = title;
  registerWithShell('x_ui', 'setTitle', title);
}

export const setRightItem = (...items: MenuBean[]): void =>
  registerWithShell(
    'x_ui',
    'setRightItem',
    JSON.stringify(
      items.map(({ id, text = '', icon = '' }) => ({ menuid: id, menutext: text, menuicon: icon })),
    ),
  );

let isHidden = false;

/** For a page that draws its own title bar, whoever has opened it. */
export function hideTitleBar(): void {
  isHidden = true;
  const hide = () => registerWithShell('x_ui', 'setTitleBarVisible', false);
  hide();
  // Some web views show the page as it was left when the user comes back from outside.
  addEventListener('pageshow', ({ persisted }) => persisted && hide());
}

export const removeAllRightItem = (): void => registerWithShell('x_ui', 'removeAllRightItem');

/** A page from outside takes the place of this one. It has no way back of its own, and nothing to do with our items. */
export function leaveTitleBar(): void {
  if (!isHidden) return;
  removeAllRightItem();
  tellShell('x_ui', 'setTitleBarVisible', true);
}
