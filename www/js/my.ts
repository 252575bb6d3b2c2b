import { deployment } from '../../deployment/current';
import { defineGlobals } from '../defineGlobals';

const { serviceTel } = deployment;
const service = { icon: 'icon-custmerservice', name: '客服', text: serviceTel, url: '', needLogin: '' };

defineGlobals({
  numlist: [],
  enterlist: [
    {
      icon: 'icon-card',
      name: '我的公交IC卡',
      text: '',
      url: '',
      needLogin: '1',
      plugin: { varName: 'x_thirdparty', funName: 'openCardRecharge', params: ['USERID', 'APPSESSION'] },
    },
    ...(serviceTel ? [service] : []),
    { icon: 'icon-aboutus', name: '关于我们', text: '', url: 'module=city-app&page=aboutus', needLogin: '' },
    { icon: 'icon-setting', name: '设置', text: '', url: 'module=city-app&page=settings', needLogin: '' },
  ],
});
