import { expect, test } from 'vitest';
import { harmless, harmlessAddress } from './log';

test.each([
  // What nobody has thought of yet is hidden, wherever it stands.
  ['{"NEW_KEY":"泓岭路 8 号","N":138,"B":true}', '{"NEW_KEY":"***","N":"***","B":"***"}'],
  [
    '{"RSPCD":"000000","RSPMSG":"succeed","BODY":{"COUNT":2,"LIST":[{"ORDER_STATE":-1,"ADDR":{"PHONE":"138"}}]}}',
    '{"RSPCD":"000000","RSPMSG":"succeed","BODY":{"COUNT":2,"LIST":[{"ORDER_STATE":-1,"ADDR":{"PHONE":"***"}}]}}',
  ],
  [
    '{"PAGE_INDEX":1,"SKU_ID":"710050","SUB_ROUTEID":"1012","PICS":["http://a.cn/1.jpg"],"ADDR":null}',
    '{"PAGE_INDEX":1,"SKU_ID":"710050","SUB_ROUTEID":"1012","PICS":["***"],"ADDR":null}',
  ],
  // A known key does not make everything harmless.
  ['{"RSPMSG":"验证码已发送至13800138000"}', '{"RSPMSG":"***"}'],
  ['{"STATE":"泓岭","TYPE":13800138000,"SKU_ID":"小满 <b>"}', '{"STATE":"***","TYPE":"***","SKU_ID":"***"}'],
  ['{"INFO":"{\\"RSPCD\\":\\"0\\"}"}', '{"INFO":"***"}'],
  ['"S1A2"', '"***"'],
  ['<html>小满 13800138000</html>', '***(27)'],
  ['{"PHONE":"138', '***(13)'],
  [undefined, '***(9)'],
])('shows only what is harmless in %s', (text, shown) => {
  expect(harmless(text)).toBe(shown);
});

test.each([
  ['/city-api/order/list?token=morqel&source=a', '/city-api/order/list'],
  [
    'kqapp://open/shop-app/orderlist.html?phone=138&_tv=true&select=2&_t=小满',
    'kqapp://open/shop-app/orderlist.html?_tv=true&select=2',
  ],
  ['kqapp://goback/{"ADDR":"泓岭路"}?_in=false', 'kqapp://goback/?_in=false'],
  ['https://a.cn:80/bus-app/a.html?STATE=2#code=S1A2', 'https://a.cn:80/bus-app/a.html?STATE=2'],
])('shows the way in %s, not what is handed over', (address, shown) => {
  expect(harmlessAddress(address)).toBe(shown);
});

test.each([
  ['usercancel', 'usercancel'],
  ['图片上传失败！', '图片上传失败！'],
  ['{"lng":"119.6"}', '{"lng":"***"}'],
  ['小满的电话是 138 0013 8000', '***(20)'],
])('a message of few words stands as it is: %s', (text, shown) => {
  expect(harmless(text, 'RSPMSG')).toBe(shown);
});
