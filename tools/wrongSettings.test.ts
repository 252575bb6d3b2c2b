import { expect, test } from 'vitest';
import * as city from '../deployment/simulatedCity';
import { wrongSettings } from './wrongSettings';

test('names each setting that is missing or of another kind; an empty one is right', () => {
  const { serviceTel: _, ...others } = {
    ...city.deployment,
    staticWebHost: '',
    apiDelayTime: 'long',
    utcOffset: 'Asia/Shanghai',
  };
  const { ios: __, ...outsideAdSlots } = city.outsideAdSlots;
  const { salt: ___, ...settings } = city;
  const busDeployment = { ...city.busDeployment, citiesWithLastBus: {}, citiesWithoutFares: [330799] };
  expect(
    wrongSettings({
      ...settings,
      deployment: others,
      outsideAdSlots,
      busDeployment,
      features: null,
      errorTexts: { 400001: 5, 400003: '' },
    }).sort(),
  ).toEqual([
    'busDeployment.citiesWithLastBus is no list',
    'busDeployment.citiesWithoutFares.0 is no string',
    'deployment.apiDelayTime is no number',
    'deployment.serviceTel is missing',
    'deployment.utcOffset is no number',
    'errorTexts.400001 is no string',
    'features is no object',
    'outsideAdSlots.ios is missing',
    'salt is missing',
  ]);
});

test('names addresses that pages could not use, and missing words for what the server refuses', () => {
  const { deployment, aboutTexts, busDeployment } = city;
  expect(wrongSettings({ ...city })).toEqual([]);
  expect(
    wrongSettings({
      ...city,
      deployment: { ...deployment, api: 'https://city.example/api/', staticWebHost: 'city.example' },
      aboutTexts: { ...aboutTexts, app_website: 'www.city.example' },
      busDeployment: {
        ...busDeployment,
        error_txt: '',
        ossEndpoint: 'https://oss.example',
        ossPath: '/bus/',
      },
      errorTexts: {},
    }).sort(),
  ).toEqual([
    'aboutTexts.app_website needs "https://"',
    'busDeployment.error_txt is empty',
    'busDeployment.ossEndpoint is more than a host',
    'busDeployment.ossPath begins with "/"',
    'deployment.api needs "https://" and no "/" at the end',
    'deployment.staticWebHost needs "https://" and no "/" at the end',
    'errorTexts is empty',
  ]);
});
