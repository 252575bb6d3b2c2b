import { afterEach, expect, test } from 'vitest';
import { readPlan } from './BusPlan';
import { PlanSummary } from './PlanSummary';

afterEach(() => {
  document.body.replaceChildren();
  window.citiesWithoutFares = undefined;
});

async function summaryOf(sent: object): Promise<string> {
  const summary = new PlanSummary();
  summary.plan = readPlan({ BUSNAMES: ['12', 'K8'], ALL_STOP_NUMBER: 9, ...sent } as object);
  document.body.append(summary);
  await summary.updateComplete;
  return summary.shadowRoot!.textContent.replace(/\s/g, '');
}

test.each([
  [{ STATION_COUNT: 3, LINE_PRICE: 150 }, '12路K812路·距离3站共9站·票价1.5元'],
  [{ STATION_COUNT: 0, LINE_PRICE: 0 }, '12路K812路·即将到站共9站'],
  [{ STATION_COUNT: '-99', LINE_PRICE: '200' }, '12路K812路·已经到站共9站·票价2元'],
  [{ STATION_COUNT: -1 }, '12路K8暂无车辆信息共9站'],
  [{ STATION_COUNT: null }, '12路K8暂无车辆信息共9站'],
  [{ BUSNAMES: [], STATION_COUNT: 0 }, '步行'],
])('a plan with %j reads %s', async (sent, text) => {
  expect(await summaryOf(sent)).toBe(text);
});

test('some cities name no fares', async () => {
  window.citycode = '1';
  window.citiesWithoutFares = ['1'];
  expect(await summaryOf({ LINE_PRICE: 200 })).toMatch(/共9站$/);
});
