import { registerWithShell } from './shell';

/** Calls the handler with the text of every push message of the id. The shell finds it by the global's name. */
export function listenPush(messageId: string, globalName: string, handler: (text: string) => void): void {
  Object.assign(window, { [globalName]: handler });
  registerWithShell('x_system', 'registerPushListener', messageId, globalName);
}
