/*
 * Lets a page set its title bar and refresh, and put dialogs and pickers to the user. Settings are
 * written straight to `page`, while questions go through `phone.ask` and hand its promise back.
 * Menu items, labels and options arrive as JSON text and are parsed here.
 */
import { type ActionEntry, ActionSheet } from '../questions/ActionSheet';
import { dateWheels } from '../questions/dateWheels';
import { MessageDialog } from '../questions/MessageDialog';
import { OptionPicker, type PickerOption } from '../questions/OptionPicker';
import { WheelPicker } from '../questions/WheelPicker';
import type { MenuItem } from '../TitleBar';
import type { Service } from './Service';

export const uiPlugin: Service = (phone, page) => ({
  showDialog: (title: string, msg: string, confirm: string, cancel: string) =>
    phone.ask(new MessageDialog(title, msg, confirm, cancel)),

  onFinishRefresh: () => page.refresh.end(),
  setRefreshFlag(flag: boolean) {
    page.refresh.enabled = flag;
  },
  reload: () => page.reload(),

  setTitle(title: string) {
    page.heading = title;
  },
  setTitleBarVisible(show: boolean) {
    page.titleBarVisible = show;
  },
  // Pages send one item or a list of one.
  setLeftItem(menuitem: string) {
    // Wrapping and flattening makes both forms alike: `{…}` and `[{…}]` give the same item, and
    // `[]` gives undefined, which leaves no left item.
    page.leftItem = [JSON.parse(menuitem)].flat()[0];
  },
  setRightItem(menuitems: string) {
    page.rightItems = [JSON.parse(menuitems) as MenuItem | MenuItem[]].flat();
  },
  removeAllRightItem() {
    page.rightItems = [];
  },

  showActionSheet: (title: string, labels: string) =>
    phone.ask(new ActionSheet(title, JSON.parse(labels) as ActionEntry[])),

  showOptionPicker: (title: string, desc: string, options: string) =>
    phone.ask(new OptionPicker(title, desc, JSON.parse(options) as PickerOption[])),

  async showDatePicker(labels: string) {
    const entries = JSON.parse(labels) as (ActionEntry & { selected?: number })[];
    // The wheel works with strings, so a value 2 goes in as "2"; the last line looks the entry up
    // again to return the original 2.
    const choices = entries.map(({ value, label }) => ({ value: String(value), label }));
    // The wheel starts at the first entry marked as selected, or else at the first of all, so the
    // list needs at least one entry.
    const first = entries.find(({ selected }) => selected) ?? entries[0]!;
    const wheels = (chosen: string[]) => ({ columns: [choices], chosen });
    const [chosen] = await phone.ask(new WheelPicker('请选择', wheels, [String(first.value)]));
    return entries.find(({ value }) => String(value) === chosen)!.value;
  },

  async showCustomDatePicker(startdate: string, enddate: string, defaultdate: string) {
    const wheels = dateWheels(startdate, enddate);
    // The default date is split at its hyphens into one starting value per wheel, and the chosen
    // values are joined in the same way.
    const chosen = await phone.ask(new WheelPicker('选择日期', wheels, defaultdate.split('-')));
    return chosen.join('-');
  },
});
