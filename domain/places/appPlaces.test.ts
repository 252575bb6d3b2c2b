import { expect, test } from 'vitest';
import { appPlaces } from './appPlaces';
import * as cardPlaces from './cardPlaces';
import * as cityPlaces from './cityPlaces';
import * as shopPlaces from './shopPlaces';
import * as trialPlaces from './trialPlaces';

test('no page that looks other than usual is forgotten', () => {
  const places = [cardPlaces, cityPlaces, shopPlaces, trialPlaces].flatMap((file) => Object.values(file));
  const special = places.filter(
    ({ module = '', rv, titleHidden }) => (rv || titleHidden) && /^module=[\w-]+&page=\w+$/.test(module),
  );
  expect(new Set(appPlaces)).toEqual(new Set(special));
});
