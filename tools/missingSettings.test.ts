import { expect, test } from 'vitest';
import * as city from '../deployment/simulatedCity';
import { missingSettings } from './missingSettings';

test('names each setting that is not there; an empty one is', () => {
  const { serviceTel: _, ...deployment } = { ...city.deployment, staticWebHost: '', apiDelayTime: 0 };
  const { ios: __, ...outsideAdSlots } = city.outsideAdSlots;
  const { salt: ___, ...others } = city;
  expect(missingSettings({ ...others, deployment, outsideAdSlots }).sort()).toEqual([
    'deployment.serviceTel',
    'outsideAdSlots.ios',
    'salt',
  ]);
});
