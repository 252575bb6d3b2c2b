import { registerWithShell } from '../shell';

/** An item on the right side of the title bar. A tap calls the page driver's onMenuSelect with the id. */
export interface MenuBean {
  id: string | number;
  text?: string;
  /** Icon name. */
  icon?: string;
}

export const setTitle = (title: string): void => registerWithShell('x_ui', 'setTitle', title);

export const setRightItem = (...items: MenuBean[]): void =>
  registerWithShell(
    'x_ui',
    'setRightItem',
    JSON.stringify(
      items.map(({ id, text = '', icon = '' }) => ({ menuid: id, menutext: text, menuicon: icon })),
    ),
  );

export const removeAllRightItem = (): void => registerWithShell('x_ui', 'removeAllRightItem');
