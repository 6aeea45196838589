/*
 * Checks what a link promises beyond a plain `a`, in a real browser: that it works as a button
 * when it has no address, that it announces a new window, that its icon keeps to the last word,
 * and that variant, size and `inverted` combine into the right styles.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Link, type LinkProps } from './link.tsx';

test('a link without an address is a button, by mouse and by keyboard', async () => {
  const press = vi.fn();
  const { getByRole } = await render(<Link onClick={press}>Show more</Link>);
  await userEvent.click(getByRole('button', { name: 'Show more' }));
  // The click has left the focus on the link, so the keys go there. Enter and the space after it
  // each cause one click, which with that of the mouse makes three.
  await userEvent.keyboard('{Enter} ');
  expect(press).toHaveBeenCalledTimes(3);
});

test('an external link opens apart from this page, and says so', async () => {
  const { getByRole } = await render(
    <Link href="https://manual.example" external>
      Manual
    </Link>,
  );
  // `exact` makes sure that the name is the text alone. The icon is hidden from assistive
  // technology, and the new window belongs to the description.
  const link = getByRole('link', { name: 'Manual', exact: true });
  await expect.element(link).toHaveAccessibleDescription('Opens in a new window');
  await expect.element(link).toHaveAttribute('target', '_blank');
  await expect.element(link).toHaveAttribute('rel', 'noopener noreferrer');
});

test('the icon stays beside the last word, however narrow the place, and makes no line higher', async () => {
  const { container } = await render(
    <Link href="https://manual.example" external>
      Read the <b>manual</b>
    </Link>,
  );
  const [word, icon] = ['b', 'svg'].map((selector) => container.querySelector(selector) as Element);
  const heights = new Set();
  // The width shrinks pixel by pixel, so that no breaking point is skipped. The icon shares the
  // word's line as long as its top is above the word's bottom.
  for (let width = 150; width > 50; width -= 1) {
    container.style.width = `${width}px`;
    expect(icon?.getBoundingClientRect().top, `${width}px`).toBeLessThan(word?.getBoundingClientRect().bottom ?? 0);
    heights.add(container.clientHeight);
  }
  // A set keeps each height once, in the order of appearance: one, two and three lines of 22px. A
  // line made higher by the icon would add another number.
  expect([...heights]).toEqual([22, 44, 66]);
});

test.each<[string, LinkProps, Partial<CSSStyleDeclaration>]>([
  ['a size wins over the letters of a variant', { variant: 'info', fontSize: 'body-s' }, { letterSpacing: 'normal' }],
  ['an inverted link is underlined', { variant: 'top-navigation', inverted: true }, { textDecorationLine: 'underline' }],
  ['an inverted link that reads like a button is not', { variant: 'button', inverted: true }, { textDecorationLine: 'none' }],
  ['an inverted link has the colour for its ground', { variant: 'button', inverted: true }, { color: 'rgb(250, 250, 250)' }],
])('%s', async (_what, props, look) => {
  const { getByRole } = await render(
    <Link {...props} href="#services" aria-label="Services">
      Services
    </Link>,
  );
  // The pointer may still be over the link from an earlier test, and the colours of hovering would
  // then be measured.
  await userEvent.unhover(getByRole('link'));
  expect(getComputedStyle(getByRole('link').element())).toMatchObject(look);
});
