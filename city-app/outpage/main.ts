import { tellShell } from '../../framework/runtime/shell';
import { shownOutPage } from '../../framework/server/outPage';
import { startPage } from '../../framework/server/startPage';
import { OutPageView } from './OutPageView';

/** Shows an article from outside, which the user can share. */
const { title, url, imgurl, desc } = shownOutPage.read() ?? { title: '', url: '', imgurl: '', desc: '' };
const view = Object.assign(new OutPageView(), { url, heading: title });
startPage({
  view,
  driver: {
    onMenuSelect() {
      if (url) tellShell('x_thirdparty', 'doOnekeyShare', title, desc, imgurl, url);
    },
  },
});
