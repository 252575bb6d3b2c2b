import { html } from 'lit';
import { type TradeType, tradeDetail } from '../../contract/trades';
import { shownTradeNumbers, shownTradeType } from '../../domain/cards/openCardPages';
import { appPlaces } from '../../domain/places/appPlaces';
import { serviceRow } from '../../domain/service/serviceRow';
import { post } from '../../framework/server/post';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import { readConsumeRecordDetail } from './ConsumeRecordDetail';
import './ConsumeRecordDetailView';
import { tradeLayouts } from './tradeLayouts';

const type = Number(shownTradeType.openedFor()) as TradeType;
const numbers = shownTradeNumbers.openedFor();

startDetailPage({
  async load() {
    if (!numbers || !tradeLayouts[type]) return null;
    const trade = await post(tradeDetail, { ...numbers, TRADE_DETAIL_TYPE: type });
    return trade && readConsumeRecordDetail(type, trade);
  },
  show: (detail) => html`
    <consume-record-detail-view .detail=${detail}></consume-record-detail-view>
    ${serviceRow({ title: '账单详情', url: 'buscard-app/consumedetail.html', data: numbers!.TRADE_NO })}
  `,
  refreshOnResume: false,
  places: appPlaces,
});
