import { ApplicationState, cardApplication } from '../../contract/cards';
import { applyRecordId } from '../../domain/cards/openCardPages';
import type { Result } from '../../domain/results/Result';
import { startCardResultPage } from '../../domain/results/startCardResultPage';
import { confirming, isUnsure, notFound } from '../../domain/results/unsure';
import { post } from '../../framework/server/post';
import { whole } from '../../framework/server/sent';

const paid: Result = {
  state: 'success',
  title: '支付成功',
  barTitle: '支付成功',
  note: '工作人员正在核实信息进行卡片办理\n请您耐心等待',
  buttons: [],
};

if (isUnsure()) {
  startCardResultPage(
    { ...paid, ...confirming, note: undefined },
    {
      unanswered: {
        ...paid,
        ...notFound,
        note: '如果已经付款，请稍后在办卡记录里查看',
      },
      async ask(options) {
        const application = await post(
          cardApplication,
          { APPLY_RECORD_ID: applyRecordId.openedFor() ?? '' },
          options,
        );
        const state = whole(application?.APPLY_STATE);
        return Number.isNaN(state) || state === ApplicationState.unpaid ? undefined : paid;
      },
    },
  );
} else startCardResultPage(paid);
