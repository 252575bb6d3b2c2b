/*
 * Location actions that share the scene's GPS switch: the settings dialog writes it, and the
 * actions that need GPS read it and throw while it is off.
 */
import { InfoScreen } from '../questions/InfoScreen';
import { MessageDialog } from '../questions/MessageDialog';
import type { Service } from './Service';

export const locationPlugin: Service = ({ scene, ask }) => ({
  isGPSOpen: () => scene.gps,
  async openGPSSetting() {
    const answer = await ask(new MessageDialog('位置服务', '允许应用获取您的位置', '打开', '关闭'));
    // Only the confirm button, answer 0, switches it on; the other switches it off.
    scene.gps = answer === 0;
  },
  startService() {
    if (!scene.gps) throw 'GPS is off';
  },
  stopService() {},
  getCurrentPosition() {
    if (!scene.gps) throw 'GPS is off';
    return JSON.stringify(scene.position);
  },
  openGaoDeAppByCurrentPosition(longitude: string, latitude: string) {
    ask(new InfoScreen({ title: '地图导航', facts: { 经度: longitude, 纬度: latitude } }));
  },
});
