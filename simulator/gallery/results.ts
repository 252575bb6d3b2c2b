import { html } from 'lit';
import '../../domain/gifts/GiftListPanel';
import type { RideGift } from '../../domain/gifts/RideGift';
import '../../domain/news/NewsSection';
import type { Result } from '../../domain/results/Result';
import '../../domain/results/ResultView';
import { cityPicture } from './cityPicture';
import type { Section } from './Section';

const askAgain = () => new Promise((resolve) => setTimeout(resolve, 2000));

const paid: Result = {
  state: 'success',
  title: '支付成功',
  amount: '1.80元',
  listPrice: '2.00元',
  hasSaved: true,
  rows: [
    { label: '云卡乘车九折', value: '-0.20元', picture: cityPicture('惠', 80, 80) },
    { label: '付款方式', value: '公交云卡' },
    { label: '订单编号', value: '2024061510230001' },
  ],
};

const others: Result[] = [
  { state: 'waiting', title: '充值中' },
  { state: 'unknown', title: '服务繁忙', note: '预计10分钟到账，充值高峰期可能会有延迟' },
  { state: 'failure', title: '支付失败', buttons: [{ text: '返回', act() {} }] },
];

const gifts = (...states: RideGift['state'][]): RideGift[] =>
  states.map((state, id) => ({
    id: String(id),
    name: '乘车送试豆',
    value: '5',
    state,
    link: 'module=city-app&page=mypoint',
    type: '9',
  }));

const received = async (gift: RideGift): Promise<RideGift> => ({ ...gift, state: 'received' });

const news = ['river', 'bus', 'card'].map((name) => ({ url: cityPicture(name, 300, 200) }));

export const results: Section = {
  title: '结果',
  content: html`
    <h3>result-view</h3>
    ${[paid, ...others].map(
      (result) => html`<div class="card screen"><result-view
      .result=${result}
      .askAgain=${result.state === 'unknown' ? askAgain : undefined}
    ></result-view></div>`,
    )}
    <h3>gift-list-panel</h3>
    ${[
      gifts('waiting'),
      gifts('waiting', 'elsewhere'),
      gifts('waiting', 'received', 'elsewhere', 'waiting'),
      [],
    ].map(
      (list) => html`<gift-list-panel
        style="margin-top: calc(20 * var(--px))"
        .load=${async () => list}
        .receive=${received}
      ></gift-list-panel>`,
    )}
    <h3>news-section</h3>
    <news-section
      .load=${async () => [
        { title: '松湖公园环湖步道全线贯通', source: '泓岭日报', thumbnails: news[0] },
        { title: '早高峰新增三条微循环公交', source: '泓岭交通', thumbnails: news },
        { title: '周末音乐会下周起免费预约', source: '城市生活' },
      ]}
    ></news-section>
  `,
};
