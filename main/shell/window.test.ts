/*
 * Throws inside a real V8 inspector session and checks that the details, once turned into an error
 * by `errorOf`, give a trace that starts at a true frame.
 */
import { Session } from 'node:inspector/promises';
import { expect, test } from 'vitest';
import { traceOf } from '../error-trace.ts';
import { errorOf } from './window.ts';

test.each([
  ["new TypeError('Harbour\\n    at Praxis Nord')", 'at fail (page.js:1:25)'],
  ["'Harbour\\n    at Praxis Nord'", undefined],
])('when the page throws %s, no line of the message counts as a frame', async (thrown, firstFrame) => {
  // Node.js tells of it as the browser does.
  const session = new Session();
  session.connect();
  await session.post('Runtime.enable');
  const expression = `function fail() { throw ${thrown} } fail()\n//# sourceURL=https://tessary.localhost/page.js`;
  const { exceptionDetails } = await session.post('Runtime.evaluate', { expression });
  session.disconnect();
  expect(traceOf(errorOf(exceptionDetails ?? expect.fail('nothing was thrown'))).stack[0]).toBe(firstFrame);
});
