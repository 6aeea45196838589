/*
 * Tries the list of messages in a real browser, because its order and buttons depend on where the
 * pointer and the focus are. The tests call tell, dismiss and leavePage directly and then read
 * what the rendered list shows. Messages are kept outside the component and would carry over into
 * the next test, so each test starts by dismissing the ids that the tests share. What the list
 * shows is polled, as it follows a call only after a render.
 */
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Button } from '../ui-kit/forms/button/button.tsx';
import { Kit } from '../ui-kit/kit.tsx';
import { dismiss, leavePage, NewsList, tell, tellElsewhere } from './news.tsx';
import './page.css';

const ids = ['one', 'two', 'three', 'four'] as const;
const share = (id: (typeof ids)[number], device: string) => tell({ id, type: 'success', device, content: 'File share started' });

/**
 * The texts from top to bottom, read at the moment of the call, so that a poll sees each new
 * state.
 */
const told = () =>
  page
    .getByRole('listitem')
    .elements()
    .map(({ textContent }) => textContent);
/**
 * A locator looks again at each use: this is whichever message is first at that time, not a fixed
 * one.
 */
const front = page.getByRole('listitem').first();
const elsewhere = page.getByRole('button', { name: 'Elsewhere' });

beforeEach(async () => {
  // A test may use only these ids: a message under another one would still be there in the next
  // test.
  ids.forEach(dismiss);
  await render(
    <Kit motionOff>
      <NewsList />
      <button type="button" style={{ marginBlockStart: 300 }}>
        Elsewhere
      </button>
    </Kit>,
  );
  // The pointer stays where the last test left it. Over the list it would hold the order of the
  // messages from the start.
  await userEvent.hover(elsewhere);
});

test('what fails in the same way again is told once, on top, and for each device', async () => {
  const fail = (id: (typeof ids)[number], device: string, content: string) =>
    tell({ id, type: 'error', device, header: 'Log not saved', content });
  // Four calls leave three messages. "one" and "four" have different ids but the same device,
  // header and content, so they become one, which moves to the top. "two" differs in its device
  // and "three" in its content, so both stay.
  fail('one', 'Harbour 3', 'It is locked.');
  fail('two', 'Pier 9', 'It is locked.');
  fail('three', 'Harbour 3', 'It is silent.');
  fail('four', 'Harbour 3', 'It is locked.');
  await expect
    .poll(told)
    .toEqual([
      'Harbour 3: Log not saved. It is locked.',
      'Harbour 3: Log not saved. It is silent.',
      'Pier 9: Log not saved. It is locked.',
    ]);
});

test('the message under the pointer stays in front, and what came meanwhile is not dismissed in its place', async () => {
  const shares = (...devices: string[]) => devices.map((device) => `${device}: File share started`);
  share('one', 'Harbour 3');
  share('two', 'Pier 9');
  // From here on the front message is held: "Ferry Alma" is the newest, but goes to the end
  // instead of the front.
  await userEvent.hover(front.getByRole('button'));
  share('three', 'Ferry Alma');
  await expect.poll(told).toEqual(shares('Pier 9', 'Harbour 3', 'Ferry Alma'));
  // The click dismisses "Pier 9", which was under the pointer. "Harbour 3" moves up, and "Ferry
  // Alma" still waits behind it.
  await userEvent.click(front.getByRole('button'));
  await expect.poll(told).toEqual(shares('Harbour 3', 'Ferry Alma'));
  // Once the pointer has left the list, the newest message comes first again.
  await userEvent.hover(elsewhere);
  await expect.poll(told).toEqual(shares('Ferry Alma', 'Harbour 3'));
});

test('where a message goes by itself, no button of another comes under the pointer', async () => {
  share('one', 'Harbour 3');
  tell({ id: 'two', type: 'error', content: 'Pier 9 is locked again', action: <Button>Try again</Button> });
  await userEvent.hover(front.getByRole('button', { name: 'Try again' }));
  // The message goes while the pointer is on its button. Its text keeps the place and only its
  // buttons disappear, so a click at that moment cannot hit a button of "Harbour 3".
  dismiss('two');
  await expect.element(front.getByRole('button')).not.toBeInTheDocument();
  await expect.element(front).toHaveTextContent('Pier 9 is locked again');
  // Leaving the list gives the place free, and the next message moves up.
  await userEvent.hover(elsewhere);
  await expect.poll(told).toEqual(['Harbour 3: File share started']);
});

test('the bar under two messages gives the focus to the one that stays', async () => {
  share('one', 'Harbour 3');
  share('two', 'Pier 9');
  const bar = page.getByRole('button', { name: /^Notifications/ });
  // The bar has to be there first, because element() looks only once and does not wait.
  await expect.element(bar).toBeVisible();
  bar.element().focus();
  // With one message left the focus must not be lost with the bar: it goes to the group of
  // "Harbour 3".
  dismiss('two');
  await expect.element(page.getByRole('group', { name: /Harbour 3/ })).toHaveFocus();
});

test('a success goes when the page that shows it is left, a failure only when it is dismissed', async () => {
  const place = '#/devices/1/services';
  tell({ id: 'one', type: 'success', content: 'Started', place });
  tell({ id: 'two', type: 'error', content: 'Not started', place });
  // Leaving another page than the one in `place` removes neither message.
  leavePage('#/devices');
  await expect.poll(told).toEqual(['Not started', 'Started']);
  // Both messages belong to this page, but only the success goes with it.
  leavePage(place);
  await expect.poll(told).toEqual(['Not started']);
});

test('what the open page shows by itself is only read out', async () => {
  // The hash of the open page is given as the place, so the message is announced to screen readers
  // and not listed.
  tellElsewhere(location.hash, { id: 'one', type: 'success', content: '4.3.0 is there' });
  const said = () => document.querySelector('[data-live-announcer]')?.textContent;
  // Waiting for the announcement comes first: an empty list would prove nothing before the message
  // has been dealt with.
  await expect.poll(said).toContain('4.3.0 is there');
  expect(told()).toEqual([]);
});
