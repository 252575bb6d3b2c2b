import { definePlugin } from '../definePlugin';

definePlugin('orbalt-plugin-toolbar', 'Toolbar', {
  setTitle: ['title'],
  setRightButton: ['menu'],
});
