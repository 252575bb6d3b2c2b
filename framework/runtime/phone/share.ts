import { toast } from '../toast';
import { askShell, NO_ANSWER, ShellFailure } from './shell';

/** What others get to see, and the address that it leads them to. */
export interface SharedPage {
  title: string;
  text: string;
  picture: string;
  url: string;
}

/** Lets the user share something, and tells them how that went. */
export async function doOnekeyShare({ title, text, picture, url }: SharedPage): Promise<void> {
  try {
    await askShell('x_thirdparty', 'doOnekeyShare', title, text, picture, url);
    toast('分享成功啦~');
  } catch (failure) {
    // Who comes back from another app has perhaps shared it there.
    const isUnknown = failure instanceof ShellFailure && failure.reason === NO_ANSWER;
    if (!isUnknown) toast('分享失败啦~');
  }
}
