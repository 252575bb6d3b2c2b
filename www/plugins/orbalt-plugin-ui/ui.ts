import { definePlugin } from '../definePlugin';

definePlugin('orbalt-plugin-ui', 'UiPlugin', {
  showDialog: ['title', 'msg', 'confirm', 'cancel'],
  onFinishRefresh: [],
  setTitle: ['title'],
  setLeftItem: ['menuitem'],
  setRightItem: ['menuitems'],
  removeAllRightItem: [],
  showActionSheet: ['title', 'labels'],
  showDatePicker: ['labels'],
  showCustomDatePicker: ['startdate', 'enddate', 'defaultdate'],
  setRefreshFlag: ['flag'],
  reload: [],
  showOptionPicker: ['title', 'desc', 'options'],
  setTitleBarVisible: ['show'],
});
