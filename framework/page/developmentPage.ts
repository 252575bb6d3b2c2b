import { appSession, saveUserBean, userBean } from '../runtime/store/session';
import { pausePage, resumePage } from './pageLife';

type Answer = (value?: unknown) => void;

/** Stands in for the phone where a page would wait for an answer for ever. */
function standInForPhone(): void {
  Object.assign(window, {
    x_toast: {
      showShortBottom(text: string, done: Answer) {
        alert(text);
        done();
      },
    },
    x_system: {
      setCache: (done: Answer) => done(''),
      uploadFiles: (done: Answer) => done('["development"]'),
    },
    x_thirdparty: { doRecordEvent() {} },
  });
}

function useTestSession(sessionId: string): void {
  appSession.id = sessionId;
  userBean.IS_LOGIN = '1';
  saveUserBean();
}

/** Gives the page the developer's settings, a logged-in user and as much of a phone as it needs. */
export function prepareDevelopment(): void {
  const { sessionId, ...globals } = window.developmentSettings!;
  Object.assign(window, globals, { usesign: true });
  useTestSession(sessionId);
  standInForPhone();
}

/** The pairs of "a=1&b=2"; undefined when a part has no value. */
function pairsOf(text: string): Record<string, string> | undefined {
  const pairs = text
    .replace(/&+$/, '')
    .split('&')
    .map((part) => part.split('='));
  return pairs.every(([, value]) => value) ? Object.fromEntries(pairs) : undefined;
}

function devTestBack(): void {
  if (!confirm('测试返回?')) return;
  const params = pairsOf(prompt('请输入返回带入的参数,例如a=valuea&b=valueb', '') ?? '');
  if (params) window.onBack!(JSON.stringify(params));
  else alert('参数格式输入有误!');
}

/** Four buttons in the corner that play the shell's part. */
export function addDevTestPanel(): void {
  const buttons: [string, () => void][] = [
    ['onBack', () => devTestBack()],
    ['onResume', () => confirm('测试重载?') && resumePage()],
    ['onPause', () => confirm('测试暂停?') && pausePage()],
    ['onRefresh', () => confirm('测试下拉刷新?') && window.onRefresh?.()],
  ];
  const panel = document.createElement('div');
  panel.style.cssText = 'position:fixed;bottom:0;right:0px;z-index:9999';
  for (const [label, run] of buttons) {
    const button = document.createElement('button');
    button.textContent = label;
    button.onclick = run;
    panel.append(button);
  }
  document.body.append(panel);
  document.dispatchEvent(new Event('deviceready'));
}
