/*
 * Drives a `TokenList` with mouse and keyboard, and checks which tokens are left, where the focus
 * goes after a removal, and how the limit opens. `Ports` stands in for the caller: it owns the
 * chosen tokens, drops one when its `onRemove` is called, and offers the "Choose" button as the
 * place for the focus when no token can take it.
 */
import { useRef, useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Token } from '../token/token.tsx';
import { TokenList } from './token-list.tsx';

interface Chosen {
  name: string;
  readOnly?: boolean;
  disabled?: boolean;
}

/**
 * The name is the key, the value and what the removal filters by, so names must be unique within
 * one list.
 */
function Ports({ ports, limit }: { ports: Chosen[]; limit?: number }) {
  const [chosen, setChosen] = useState(ports);
  const trigger = useRef<HTMLButtonElement>(null);
  return (
    <>
      <button type="button" ref={trigger}>
        Choose
      </button>
      <TokenList focusWhenEmpty={trigger} limit={limit} aria-label="Chosen">
        {chosen.map(({ name, ...state }) => (
          <Token key={name} {...state} option={{ value: name }} onRemove={() => setChosen(chosen.filter((port) => port.name !== name))} />
        ))}
      </TokenList>
    </>
  );
}

/**
 * Buttons that remove a token are told by their `aria-label`, "Choose" by its text.
 */
const focused = () => document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent;
const tokens = () =>
  page
    .getByRole('listitem')
    .elements()
    .map((token) => token.textContent);

// Removing B, at index 1, leaves A, C, D, and C now stands at that index. Removing C leaves A and
// D; the button of D is disabled and is passed over, so the focus goes back to A. Once A has gone,
// only D is left and "Choose" gets the focus.
test('after a removal the focus goes to the next token, else to the previous one, else to what the caller names', async () => {
  await render(<Ports ports={[{ name: 'A' }, { name: 'B' }, { name: 'C' }, { name: 'D', disabled: true }]} />);
  await userEvent.click(page.getByRole('button', { name: 'Remove B' }));
  const steps = [focused()];
  for (const key of ['{Enter}', ' ']) {
    await userEvent.keyboard(key);
    steps.push(focused());
  }
  expect(steps).toEqual(['Remove C', 'Remove A', 'Choose']);
  expect(tokens()).toEqual(['D']);
});

test('the focus goes to what the caller names, too, when nothing is left', async () => {
  await render(<Ports ports={[{ name: 'A' }]} />);
  // The first Tab reaches "Choose", the second the button that removes A.
  await userEvent.keyboard('{Tab}{Tab}{Enter}');
  expect(page.getByRole('list').elements()).toEqual([]);
  expect(focused()).toBe('Choose');
});

test('no key removes a read-only or disabled token', async () => {
  await render(
    <Ports
      ports={[
        { name: 'A', readOnly: true },
        { name: 'B', disabled: true },
      ]}
    />,
  );
  for (let press = 0; press < 4; press += 1) await userEvent.keyboard('{Tab}{Enter} {Backspace}{Delete}');
  expect(tokens()).toEqual(['A', 'B']);
});

test('tokens over the limit are shown on request', async () => {
  await render(<Ports ports={[{ name: 'A' }, { name: 'B' }, { name: 'C' }]} limit={1} />);
  // Matches both "Show more" and "Show fewer", so the same locator still finds the button after
  // the click.
  const toggle = page.getByRole('button', { name: /^Show/ });
  await expect.element(toggle).toHaveTextContent('Show more (2)');
  await expect.element(toggle).toHaveAttribute('aria-expanded', 'false');
  await userEvent.click(toggle);
  expect(tokens()).toEqual(['A', 'B', 'C']);
  await expect.element(toggle).toHaveTextContent('Show fewer');
  await expect.element(toggle).toHaveAttribute('aria-expanded', 'true');
});
