import { appliedCardType } from '../../domain/cards/openCardPages';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import { startApplication } from './startApplication';
import { startLossReport } from './startLossReport';

const LOSS = '-1';

const titles: Record<string, string> = {
  '0': '普通A卡办理',
  '1': 'B卡(学生优惠卡)办理',
  '2': 'C卡(老人卡)办理',
  '3': '爱心卡办理',
  [LOSS]: '挂失办理',
};

// Most people have the ordinary card: it is for who comes from elsewhere than the card centre.
const cardType = appliedCardType.read() ?? '0';

const title = titles[cardType];
if (title) setTitle(title);
if (cardType === LOSS) startLossReport();
else startApplication(cardType);
