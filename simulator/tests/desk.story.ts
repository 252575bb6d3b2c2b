import { messageList } from '../../contract/messages';
import { expect, test } from './story';

test('a page says that the network is lost, and shows the user their own notices once it is back', async ({
  phone,
  city,
}) => {
  await phone.open('city-app/notice.html', { loggedIn: true, scene: { online: false } });
  await expect(phone.toast).toHaveText('网络好像开小差咯');
  expect(city.asked(messageList)).toEqual([]);

  phone.desk.isOnline = true;
  await phone.browserPage.reload();
  await expect(phone.top.getByText('3路、27路临时绕行')).toBeVisible();
});
