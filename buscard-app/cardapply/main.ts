import { IcCardType } from '../../contract/cards';
import { appliedCardType, LOSS } from '../../domain/cards/openCardPages';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import { startApplication } from './startApplication';
import { startLossReport } from './startLossReport';

const titles: Record<string, string> = {
  [IcCardType.ordinary]: '普通A卡办理',
  [IcCardType.pupils]: 'B卡(学生优惠卡)办理',
  [IcCardType.elders]: 'C卡(老人卡)办理',
  [IcCardType.love]: '爱心卡办理',
  [LOSS]: '挂失办理',
};

// Most people have the ordinary card: it is for who comes from elsewhere than the card centre.
const cardType = appliedCardType.takeOpenedFor() ?? String(IcCardType.ordinary);

const title = titles[cardType];
if (title) setTitle(title);
if (cardType === String(LOSS)) startLossReport();
else startApplication(cardType);
