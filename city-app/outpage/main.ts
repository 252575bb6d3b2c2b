import { shownOutPage } from '../../framework/page/outPage';
import { startPage } from '../../framework/page/startPage';
import { tellShell } from '../../framework/runtime/phone/shell';
import { withValues } from '../../framework/runtime/withValues';
import { OutPageView } from './OutPageView';

/** Shows an article from outside, which the user can share. */
const { title, url, imgurl, desc } = shownOutPage.openedFor() ?? { title: '', url: '', imgurl: '', desc: '' };
const view = withValues(new OutPageView(), { url, heading: title });
startPage({
  view,
  driver: {
    onMenuSelect() {
      if (url) tellShell('x_thirdparty', 'doOnekeyShare', title, desc, imgurl, url);
    },
  },
});
