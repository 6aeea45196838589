import { expect, test } from 'vitest';
import { openPace } from './pace.ts';

test('a service that asks to wait is left alone for that time, and then asked less often', async () => {
  const pace = openPace();
  await pace.turn();
  pace.slowDown(500);
  const begin = performance.now();
  await pace.turn();
  expect(performance.now() - begin).toBeGreaterThan(490);
  await pace.turn();
  expect(performance.now() - begin).toBeGreaterThan(800);
});
