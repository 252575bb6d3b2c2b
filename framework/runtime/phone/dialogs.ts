import { askShell, logRefusal } from './shell';

interface DialogTexts {
  title?: string;
  message: string;
  confirm?: string;
  /** Empty for a dialog with one button. */
  cancel?: string;
}

/** The buttons of a dialog, as the phone answers them. */
export const CONFIRM = 0;
export const CANCEL = 1;

/** Asks the user in the phone's own dialog. Gives the button that they tap, and neither when it closes another way. */
export async function askInDialog({
  title = '提示',
  message,
  confirm = '确定',
  cancel = '取消',
}: DialogTexts): Promise<number | undefined> {
  try {
    return await askShell('x_ui', 'showDialog', title, message, confirm, cancel);
  } catch (error) {
    logRefusal('ui->showDialog', 'plugin error', error);
    return undefined;
  }
}

/** The same for a yes or no. False when the user declined or the phone could not ask. */
export const showDialog = async (texts: DialogTexts): Promise<boolean> =>
  (await askInDialog(texts)) === CONFIRM;

interface OptionBean {
  id: string;
  name: string;
  /** Image name or address. */
  image?: string;
  selected?: boolean;
}

/** Lets the user choose one of the options; undefined when they cancel. */
export async function showOptionPicker<Option extends OptionBean>(
  title: string,
  description: string,
  options: Option[],
): Promise<Option | undefined> {
  const native = options.map(({ id, name, image = '', selected }) => ({
    oid: id,
    oname: name,
    oimgurl: image,
    selected: selected ? 1 : 0,
  }));
  const chosen = await askShell('x_ui', 'showOptionPicker', title, description, JSON.stringify(native)).catch(
    () => undefined,
  );
  return options.find(({ id }) => id === chosen);
}

/** A wheel or sheet of values; gives the chosen value, undefined when the user cancels. */
export const showActionSheet = <Value extends string | number>(
  title: string,
  entries: { value: Value; label: string }[],
): Promise<Value | undefined> =>
  askShell('x_ui', 'showActionSheet', title, JSON.stringify(entries)).then(
    (chosen) => entries.find(({ value }) => String(value) === String(chosen))?.value,
    () => undefined,
  );
