import { html, nothing } from 'lit';
import { cache } from 'lit/directives/cache.js';
import { bindIcCard, icCardList } from '../../contract/cards';
import { idNumberFault, nameFault } from '../../domain/account/accountFaults';
import { checkLastPointTask } from '../../domain/points/checkPointTask';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { findThere, saying } from '../../framework/server/findEntry';
import { post } from '../../framework/server/post';
import '../../framework/widgets/bars/MyTabBar';
import type { MyTabBarSelectEvent } from '../../framework/widgets/bars/MyTabBar';
import '../../framework/widgets/forms/InputRow';
import { startFormPage } from '../../framework/widgets/forms/startFormPage';

type Proof = 'REAL_NAME' | 'CARD_NO' | 'ID_CARD_NUMBER';

/** Each way to bind a card takes two of the three. */
const ways: { title: string; takes: Proof[] }[] = [
  { title: '岚澈卡绑定', takes: ['REAL_NAME', 'ID_CARD_NUMBER'] },
  { title: '公交卡绑定', takes: ['CARD_NO', 'ID_CARD_NUMBER'] },
  { title: '姓名绑定', takes: ['REAL_NAME', 'CARD_NO'] },
];
let [way] = ways;

const cardNoFault = (cardNo: string) => (cardNo.length === 10 ? '' : '请输入10位IC卡卡号');

const rows: Record<Proof, unknown> = {
  REAL_NAME: html`<input-row name="REAL_NAME" placeholder="请输入您的姓名" .check=${nameFault}></input-row>`,
  CARD_NO: html`<input-row
    name="CARD_NO"
    type="tel"
    placeholder="请输入IC卡号"
    .check=${cardNoFault}
  ></input-row>`,
  ID_CARD_NUMBER: html`<input-row
    name="ID_CARD_NUMBER"
    type="email"
    placeholder="请输入身份证号码"
    .check=${idNumberFault}
  ></input-row>`,
};

/** What was typed is still there when its row comes back. */
const row = (proof: Proof) => cache(way!.takes.includes(proof) ? rows[proof] : nothing);

startFormPage<Proof>({
  fields: (page) => html`
    <my-tab-bar
      .tabs=${ways.map(({ title }) => title)}
      @tab-select=${({ detail }: MyTabBarSelectEvent) => {
        way = ways[detail];
        page.requestUpdate();
      }}
    ></my-tab-bar>
    <div class="card">${row('REAL_NAME')}${row('CARD_NO')}${row('ID_CARD_NUMBER')}</div>
  `,
  button: '提交绑定',
  async send(proofs) {
    const { CARD_NO } = proofs;
    // Without its number the card can't be told from others.
    const findOut = CARD_NO
      ? () => findThere(icCardList, { PAGE_INDEX: 1, PAGE_CAPACITY: 100 }, saying({ CARD_NO }))
      : undefined;
    if (!(await post(bindIcCard, proofs, { findOut }))) return;
    await toastAndGoBack('绑定成功！', checkLastPointTask(bindIcCard.path), 'backtorefresh=1');
  },
});
