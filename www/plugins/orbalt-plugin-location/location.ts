import { definePlugin } from '../definePlugin';

definePlugin('orbalt-plugin-location', 'LocationPlugin', {
  isGPSOpen: [],
  openGPSSetting: [],
  startService: [],
  stopService: [],
  getCurrentPosition: [],
  openGaoDeAppByCurrentPosition: ['longitude', 'latitude'],
});
