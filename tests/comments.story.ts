import { addComments, addTrialComment } from '../contract/comments';
import { OrderState, OrderType, orderDetail } from '../contract/orders';
import { SESSION_KEY } from '../framework/runtime/store/session';
import type { CityServer } from '../simulator/city/CityServer';
import { wang } from '../simulator/city/Residents';
import { button, expect, field, type StoryPhone, test } from './story';

const LIST = 'shop-app/commentlist.html';

const publish = (phone: StoryPhone) => phone.screen.getByRole('button', { name: '发布', exact: true });

/** An order of wang's with these goods in it, by the beginning of their name. */
const orderWith = (city: CityServer, name: string) =>
  city.residents.withPhone(wang.phone)!.orders.find(({ goods }) => goods[0]!.name.startsWith(name))!;

async function choosePhotos(phone: StoryPhone, ...photos: number[]): Promise<void> {
  for (const photo of photos) await phone.screen.getByRole('checkbox', { name: `照片 ${photo}` }).tap();
  await phone.screen.getByRole('button', { name: /完成/ }).tap();
}

test('somebody comments on two goods, with a photo, in a hurry', async ({ phone, city }) => {
  // The first of its three goods, from another store, has its comment already.
  const { id, goods } = orderWith(city, '香菇');
  city.fail(orderDetail, { status: 500 }, { once: true });
  await phone.open(LIST, { loggedIn: true, store: { comentarydsalfjwi: id, wermtqp15pop: '2' } });
  await phone.go('kqapp://open/shop-app/commentary.html');
  await expect(button(phone, '重试')).toBeVisible();
  // There is nothing to publish yet: the order is asked for again.
  await publish(phone).tap();
  const texts = phone.top.getByRole('textbox');
  await expect(texts).toHaveCount(2);
  await publish(phone).tap();
  await phone.showsToast('请写下您的评价');

  await texts.first().fill(' 头围<M 的别买\n');
  const release = await phone.hold('uploadFiles');
  await button(phone, '添加照片').last().tap();
  await choosePhotos(phone, 1);
  await publish(phone).tap();
  await phone.showsToast('照片正在上传，请稍候');
  await release();
  await expect(phone.top.getByAltText('照片1')).toBeVisible();
  expect(city.asked(addComments)).toHaveLength(0);

  await publish(phone).dblclick();
  await phone.showsToast('发布成功');
  await expect(phone.top.getByRole('heading', { name: '感谢您的评价' })).toBeVisible();
  expect(city.asked(addComments).map(({ parameters }) => parameters)).toEqual([
    {
      ORDER_ID: id,
      COMMENTS: [
        { SKU_ID: goods[1]!.skuId, CONTENT: '头围&lt;M 的别买', IMAGES: [] },
        { SKU_ID: goods[2]!.skuId, CONTENT: '', IMAGES: [expect.stringMatching(/^http.*\.jpg$/)] },
      ],
    },
  ]);
  expect(await phone.stored('slkfjlasjordertype114')).toBe('1');
  expect(await phone.stored('wermtqp15pop')).toBeNull();

  // The page has done its work: the way back leads past it.
  await phone.goBack();
  await expect.poll(() => phone.pages()).toEqual([expect.stringContaining(LIST)]);
});

test('a comment on one of two goods asks for that alone', async ({ phone, city }) => {
  const { id, goods } = orderWith(city, '香菇');
  const store = { comentarydsalfjwi: `${id},${goods[1]!.skuId}` };
  await phone.open('shop-app/commentary.html', { loggedIn: true, store });
  await expect(phone.top.getByText(goods[1]!.name)).toBeVisible();
  await expect(phone.top.getByRole('textbox')).toHaveCount(1);
});

test('goods of two stores get their comments one after the other, and then nothing is offered any more', async ({
  phone,
  city,
}) => {
  const { id, goods } = orderWith(city, '脐橙');
  await phone.open('shop-app/orderlist.html?select=4&_sel=4', { loggedIn: true });
  const order = phone.top.locator('order-list-order-module', { hasText: '脐橙' });
  for (const { name } of goods) {
    await order.getByRole('button', { name: '评价' }).tap();
    await expect(phone.top.locator('commentary-module')).toHaveText(new RegExp(name));
    await phone.top.getByRole('textbox').fill('很好');
    await publish(phone).tap();
    await expect(phone.top.getByRole('heading', { name: '感谢您的评价' })).toBeVisible();
    await phone.goBack();
  }
  await expect(order).toHaveCount(0);

  const store = { orderiddkljfja08: id, slkfjlasjordertype114: '1', aslfkjnewjlskutype245: '0' };
  await phone.restart('shop-app/orderdetail.html', { loggedIn: true, store });
  await expect(button(phone, '删除订单')).toBeVisible();
  await expect(button(phone, '评价')).toHaveCount(0);
});

test('comments are read as text, with their pictures, and one in full', async ({ phone, city }) => {
  const spuId = city.shop.goods[0]!.id;
  await phone.open(LIST, { store: { commentlistspuid: spuId } });
  const cells = phone.top.locator('comment-cell');
  const hostile = cells.filter({ hasText: '好奇的人' });
  await expect(hostile.getByText('赞 价格 < 预期 & 质量好')).toBeVisible();
  await expect(hostile.locator('p *')).toHaveCount(0);

  await cells
    .first()
    .getByRole('button', { name: '查看3张图片' })
    .tap({ position: { x: 250, y: 20 } });
  await expect(phone.screen.getByAltText(/^图片 /)).toHaveCount(3);
  await phone.screen.getByRole('button', { name: '关闭' }).tap();

  await phone.top.getByText('高质量').first().tap();
  await expect(cells).toHaveCount(2);
  await button(phone, '展示全部').first().tap();
  await expect(phone.top.getByText(/同事看到都问在哪里买的/)).toBeVisible();
  await expect(phone.top.locator('comment-star [on]')).toHaveCount(5);
});

test('who has tried goods writes with pictures in the text, and others read it so', async ({
  phone,
  city,
}) => {
  const order = orderWith(city, 'T恤');
  order.form.type = OrderType.trial;
  city.fail(addTrialComment, { status: 500 }, { once: true });
  await phone.open('shop-app/trialcommentary.html', {
    loggedIn: true,
    store: { comentarydsalfjwi: order.id },
  });
  await publish(phone).tap();
  await phone.showsToast('请写下您的评价');
  await button(phone, '4星').tap();
  const text = phone.top.getByRole('textbox');
  await text.pressSequentially('洗了三次');
  await button(phone, '添加图片').tap();
  await choosePhotos(phone, 2, 1);
  await expect(text.locator('img')).toHaveCount(2);
  await text.pressSequentially('没有变形');

  await publish(phone).tap();
  await phone.showsToast('网络好像开小差咯');
  await publish(phone).tap();
  await expect(phone.top.getByText('我们会根据您的试客评价的质量给予奖励')).toBeVisible();
  expect(await phone.stored('slkfjlasjordertype114')).toBe('5');

  const { id, content } = city.shop.comments.at(-1)!;
  expect(content).toMatch(/^洗了三次(<img src="http[^"]+\.jpg" alt="">){2}没有变形$/);
  await phone.restart('shop-app/commentdetail.html', { store: { ewoiknoklmvlon: id } });
  await expect(phone.top.getByText('没有变形')).toBeVisible();
  await expect(phone.top.locator('comment-star [on]')).toHaveCount(4);
  const pictures = phone.top.locator('sku-pic-detail-module img');
  await expect(pictures).toHaveCount(2);
  await expect
    .poll(() => pictures.evaluateAll((all) => all.every((one) => (one as HTMLImageElement).naturalWidth)))
    .toBe(true);
});

test('a receipt stays as long as nothing is published, also after a new login', async ({ phone, city }) => {
  const { id } = city.residents
    .withPhone(wang.phone)!
    .orders.find(({ state }) => state === OrderState.toBeCommented)!;
  const store = { orderiddkljfja08: id, slkfjlasjordertype114: '1' };
  await phone.open('shop-app/paysuccess.html?biz=receivesuccess', { loggedIn: true, store });
  await button(phone, '立即评价').tap();
  const written = phone.top.locator('commentary-module').getByRole('textbox').first();
  await written.fill('颜色很正');
  city.residents.logOut((await phone.stored(SESSION_KEY))!);
  await publish(phone).tap();
  await field(phone, '请输入手机号码').fill(wang.phone);
  await field(phone, '请输入密码').fill('abc123');
  await button(phone, '登录').tap();
  await expect(written).toHaveValue('颜色很正');
  await phone.goBack();
  await expect(button(phone, '立即评价')).toBeVisible();
  await phone.settled();
  await expect(button(phone, '立即评价')).toBeVisible();
});
