import { askShell, logRefusal } from './shell';

interface DialogTexts {
  title?: string;
  message: string;
  confirm?: string;
  /** Empty for a dialog with one button. */
  cancel?: string;
}

/**
 * Asks the user in the phone's own dialog. Gives whether they confirm; undefined when they close it without a button, or the
 * phone could not ask.
 */
export async function askInDialog({
  title = '提示',
  message,
  confirm = '确定',
  cancel = '取消',
}: DialogTexts): Promise<boolean | undefined> {
  try {
    const button = await askShell('x_ui', 'showDialog', title, message, confirm, cancel);
    return button === undefined ? undefined : button === 0;
  } catch (error) {
    logRefusal('ui->showDialog', 'plugin error', error);
    return undefined;
  }
}

/** The same where all that is no yes is a no. */
export const showDialog = async (texts: DialogTexts): Promise<boolean> => Boolean(await askInDialog(texts));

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
