import { expect, test } from 'vitest';
import { masked } from './log';

test.each([
  ['{"SESSION_ID":"S1A2","RSPCD":"000000"}', '{"SESSION_ID":"***","RSPCD":"000000"}'],
  ['{"PHONE":13800138000,"NAME":"12路"}', '{"PHONE":"***","NAME":"12路"}'],
  [
    '{"ID_CARD_NUMBER":"11010519491231002X","ID_CARD_PHOTO":"http://a.cn/1.jpg"}',
    '{"ID_CARD_NUMBER":"***","ID_CARD_PHOTO":"***"}',
  ],
  ['{"PASSWD":"a\\"b","N":1}', '{"PASSWD":"***","N":1}'],
  [
    '{"INFO":"{\\"openid\\":\\"o1\\",\\"city\\":\\"泓岭\\"}"}',
    '{"INFO":"{\\"openid\\":"***",\\"city\\":\\"泓岭\\"}"}',
  ],
  ['kqapp://open/a.html?phone=138&id=7', 'kqapp://open/a.html?phone=***&id=7'],
  ['{"LOCATION":{"lng":119.6,"lat":"29.1"},"TYPE":1}', '{"LOCATION":{"lng":"***","lat":"***"},"TYPE":1}'],
  ['{"LONGITUDE":"119.6","LATITUDE":29.1}', '{"LONGITUDE":"***","LATITUDE":"***"}'],
  ['{"PHONES":1,"PHONE":["138","139"]}', '{"PHONES":1,"PHONE":"***"}'],
  [
    'ASSGIN:URL=>kqapp://open/bus-app/routePlan.html?START_ADRESS=家&START_LOACTION_LNG=119.6&END_LOACTION_LAT=29&KEY=0',
    'ASSGIN:URL=>kqapp://open/bus-app/routePlan.html?START_ADRESS=***&START_LOACTION_LNG=***&END_LOACTION_LAT=***&KEY=0',
  ],
  [
    'kqapp://pop/bus-app/search.html?text=家&START_ADRESSName=家&START_ADRESSID={"lng":"119.6","lat":"29.1"}',
    'kqapp://pop/bus-app/search.html?text=***&START_ADRESSName=***&START_ADRESSID=***"lng":"***","lat":"***"}',
  ],
])('hides what is personal in %s', (text, hidden) => {
  expect(masked(text)).toBe(hidden);
});
