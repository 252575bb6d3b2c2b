import { isDevMode } from '../../../framework/runtime/development';
import { app_Func } from './app_Func';
import type { Native } from './Native';
import { pc_func } from './pc_func';
import { wx_Func } from './wx_Func';
import { x_app_Func } from './x_app_Func';

export function chooseHost({ navigator, kq_navigation, platform }: Window): Native {
  if (/micromessenger/i.test(navigator.userAgent)) return wx_Func;
  if (kq_navigation) return app_Func;
  return platform && !isDevMode ? x_app_Func : pc_func;
}

/** The host that shows this page. */
export const native = chooseHost(window);
