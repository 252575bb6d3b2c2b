import { html } from 'lit';
import { cancelVirtualCardApplication } from '../../contract/applications';
import { CardState, virtualCardApplication, virtualCardList } from '../../contract/cards';
import { applyReply } from '../../domain/cards/openCardPages';
import { appPlaces } from '../../domain/places/appPlaces';
import { CardApplyPlace } from '../../domain/places/cardPlaces';
import { goToPlace } from '../../framework/page/moduleLoader';
import { submitOnce } from '../../framework/page/submitOnce';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { readEnvelope } from '../../framework/server/envelope';
import { findThere, saying } from '../../framework/server/findEntry';
import { post } from '../../framework/server/post';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import { readCardApply } from './CardApply';
import './CardApplyProgress';

const CARD_TYPE = 'zdk_buscard';

/** Without an application the card is as it was at first. */
const findCancelled = () => findThere(virtualCardList, {}, saying({ CARD_TYPE, STATE: CardState.notOpened }));

const cancel = (id: string) =>
  submitOnce(async () => {
    const isSure = await showDialog({
      title: '取消申请',
      message: '取消后需要重新提交申请才能开通云卡，确定取消吗？',
      confirm: '确定取消',
      cancel: '暂不取消',
    });
    if (!isSure) return;
    const isCancelled = await post(
      cancelVirtualCardApplication,
      { APPLY_ID: id },
      { findOut: findCancelled },
    );
    if (isCancelled) await toastAndGoBack('取消成功');
    // It may have been decided meanwhile.
    else page.list.refreshAllPages();
  });

const page = startDetailPage({
  async load() {
    // The page before has asked already. It is about a person: nothing of it stays behind.
    const known = readEnvelope(applyReply.take() ?? '')?.body;
    const sent = known?.APPLY_ID ? known : await post(virtualCardApplication, { CARD_TYPE });
    return sent?.APPLY_ID ? readCardApply(sent) : undefined;
  },
  show: (application) => html`<card-apply-progress
    .application=${application}
    .cancel=${() => cancel(application.id)}
    .applyAgain=${() => goToPlace(CardApplyPlace)}
  ></card-apply-progress>`,
  places: appPlaces,
});
