import { expect, type StoryPhone } from './story';

/** Types the code that the last text message says. */
export async function readCode(phone: StoryPhone): Promise<void> {
  const message = phone.screen.locator('.notice');
  await expect(message).toContainText('验证码');
  const [code] = (await message.textContent())!.match(/\d{6}/)!;
  await message.tap();
  await phone.top.getByRole('textbox', { name: '请输入短信验证码' }).fill(code);
}

/** Asks for a code and types it, in a form that takes a phone number first. */
export async function takeCode(phone: StoryPhone, number?: string): Promise<void> {
  const ask = phone.top.getByRole('button', { name: '获取验证码' });
  // The form before may have a field of the same name.
  await ask.waitFor();
  if (number) await phone.top.getByRole('textbox', { name: '请输入手机号码' }).fill(number);
  await ask.tap();
  await readCode(phone);
}
