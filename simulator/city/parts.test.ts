import { expect, test } from 'vitest';
import type { ApiCall } from '../../contract/ApiCall';
import { normalizeApiPath } from '../../framework/server/normalizeApiPath';
import { CityServer } from './CityServer';
import { parts } from './parts';

test('the city answers every call of the contract, and each in one place', () => {
  const modules = import.meta.glob<Record<string, ApiCall<unknown, unknown>>>('../../contract/*.ts', {
    eager: true,
  });
  const calls = Object.values(modules).flatMap((module) => Object.values(module).filter(({ path }) => path));
  const answered = parts.flatMap((part) => part(new CityServer())).map(({ path }) => normalizeApiPath(path));
  expect(answered.sort()).toEqual([...new Set(calls.map(({ path }) => normalizeApiPath(path)))].sort());
});
