/*
 * Renders the button in a real browser and reads back what that browser computes, so that the
 * style sheet is tested together with the component. The tables of token names are unfolded into
 * one case for each variant and state, and each case compares three computed colours with the
 * classic values of the tokens. The tests after that follow focus, presses and the tooltip through
 * the button's disabled, busy and link forms. The pointer and the mouse button are shared by the
 * cases, so each case first puts the pointer where it needs it and lets go of the mouse before it
 * compares.
 */
import type { FormEvent } from 'react';
import { expect, test, vi } from 'vitest';
import { commands, page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import { type TokenName, tokens } from '../../tokens/tokens.ts';
import { Button, type ButtonProps } from './button.tsx';

type Variant = NonNullable<ButtonProps['variant']>;
/**
 * The order matters: the position of a state here is the position of its colour in each
 * comma-separated list below.
 */
const states = ['default', 'hover', 'active', 'disabled'] as const;

// What each variant shows at rest, under the pointer, pressed, and disabled. Without the token sheet these are the classic colours.
const texts: Record<Variant, string> = {
  normal: 'button-normal-default, button-normal-hover, button-normal-active, button-normal-disabled',
  primary: 'button-primary-default, button-primary-hover, button-primary-active, button-primary-disabled',
  link: 'button-normal-default, button-normal-hover, button-normal-active, interactive-disabled',
  'inline-link': 'button-normal-default, button-normal-hover, button-normal-active, interactive-disabled',
  'menu-trigger': 'button-normal-default, button-normal-hover, button-normal-active, interactive-disabled',
  icon: 'interactive-default, interactive-hover, interactive-default, button-icon-disabled',
  'modal-dismiss': 'interactive-default, interactive-hover, interactive-default, interactive-disabled',
  'inline-icon': 'button-inline-icon-default, button-inline-icon-hover, button-inline-icon-default, button-inline-icon-disabled',
  'inline-icon-pointer-target':
    'button-inline-icon-default, button-inline-icon-hover, button-inline-icon-default, button-inline-icon-disabled',
  'flashbar-icon': 'interactive-inverted-default, interactive-inverted-hover, interactive-inverted-default, interactive-disabled',
  'breadcrumb-group': 'link-default, link-hover, link-default, interactive-disabled',
};
/**
 * A variant that is missing here must have no background in any state, because the cases fall back
 * to `nothing` for it.
 */
const backgrounds: Partial<Record<Variant, string>> = {
  normal: 'button-normal-default, button-normal-hover, button-normal-active, button-normal-disabled',
  primary: 'button-primary-default, button-primary-hover, button-primary-active, button-primary-disabled',
  link: 'transparent, button-link-hover, button-link-active, transparent',
};
/**
 * These names carry their own family, unlike those in the two tables above, since a border may
 * borrow the token of a background.
 */
const borders: Partial<Record<Variant, string>> = {
  normal: 'border-button-normal-default, border-button-normal-hover, border-button-normal-active, border-button-normal-disabled',
  primary:
    'background-button-primary-default, background-button-primary-hover, background-button-primary-active, border-button-primary-disabled',
  link: 'transparent, background-button-link-hover, background-button-link-active, transparent',
};
/**
 * One entry for each of the four states, so that it can be split and indexed like the other lists.
 */
const nothing = 'transparent, transparent, transparent, transparent';

/**
 * Eleven variants in four states give 44 cases. `Object.entries` widens the keys to plain strings,
 * hence the casts back to `Variant`.
 */
const cases = Object.entries(texts).flatMap(([variant, text]) =>
  states.map((state, index) => {
    // Picks the entry of this state and builds the full token name. For the text of `primary` in
    // the state `hover`, index 1 gives `button-primary-hover`, and with the family `text-` that
    // becomes `color-text-button-primary-hover`. `transparent` is not a token, so it is written
    // directly in the form in which the browser reports it.
    const colour = (list: string, family = '') => {
      const name = list.split(', ')[index] ?? '';
      return name === 'transparent' ? 'rgba(0, 0, 0, 0)' : classic(`color-${family}${name}` as TokenName);
    };
    // The colour keys are named after the computed style properties, so the test can compare all
    // that remains of a case as one object.
    return {
      variant: variant as Variant,
      state,
      color: colour(text, 'text-'),
      backgroundColor: colour(backgrounds[variant as Variant] ?? nothing, 'background-'),
      borderBlockStartColor: colour(borders[variant as Variant] ?? nothing),
    };
  }),
);

test.each(cases)('variant $variant looks as it should: $state', async ({ variant, state, ...look }) => {
  const { getByRole } = await render(
    <Button variant={variant} disabled={state === 'disabled'}>
      Start
    </Button>,
  );
  const button = getByRole('button');
  // The pointer may still be where the case before left it, so the resting state has to move it
  // away.
  if (state === 'default') await userEvent.unhover(button);
  else await userEvent.hover(button, { force: true });
  // The mouse stays down while the colours are read, as the pressed look lasts only that long.
  if (state === 'active') await commands.mouse('down');
  const { color, backgroundColor, borderBlockStartColor } = getComputedStyle(button.element());
  // Comes before the comparison, so that a failing case does not leave the mouse pressed for the
  // next one.
  await commands.mouse('up');
  expect({ color, backgroundColor, borderBlockStartColor }).toEqual(look);
});

/**
 * Turns the classic value of a token into the notation that computed styles use, by giving it to
 * an element and reading it back. The element has to be in the document for that, and the colour
 * has to be read before the element is removed, because a computed style is live.
 */
function classic(token: TokenName) {
  const probe = document.createElement('i');
  probe.style.color = tokens[token].classic;
  document.body.append(probe);
  const { color } = getComputedStyle(probe);
  probe.remove();
  return color;
}

test('keyboard focus shows a ring 3px outside the button, a press of the mouse shows none', async () => {
  const { getByRole } = await render(
    <Kit>
      <input />
      <Button>Start</Button>
    </Kit>,
  );
  const button = getByRole('button').element();
  // The ring is drawn by the `::before` part. It is read anew on each call, since the test asks
  // before and after the focus moves.
  const ring = () => {
    const { boxShadow, insetBlockStart } = getComputedStyle(button, '::before');
    return { boxShadow, insetBlockStart };
  };
  await userEvent.click(button);
  expect(document.activeElement).toBe(button);
  expect(ring().boxShadow).toBe('none');
  // Pressing a key that moves nothing must not turn focus gained by mouse into visible keyboard
  // focus.
  await userEvent.keyboard('{Shift>}{/Shift}');
  expect(ring().boxShadow).toBe('none');
  // Goes back to the input and forward again, so that the button now has its focus from the
  // keyboard.
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}{Tab}');
  expect(document.activeElement).toBe(button);
  expect(ring()).toEqual({ boxShadow: 'rgb(0, 115, 187) 0px 0px 0px 2px', insetBlockStart: '-3px' });
});

test.each([
  ['disabled for a reason', { disabledReason: 'The device is locked.' }],
  ['busy', { busy: 'Starting' }],
])('a button that is %s keeps the focus and lets nothing through', async (_state, props) => {
  // Cancelling the event keeps the test page from being left if a submit does get through.
  const submit = vi.fn((event: FormEvent) => event.preventDefault());
  const press = vi.fn();
  const { getByRole } = await render(
    <form onSubmit={submit}>
      <input aria-label="Address" />
      <Button type="submit" onClick={press} {...props}>
        Start
      </Button>
    </form>,
  );
  const button = getByRole('button');
  await userEvent.click(getByRole('textbox'));
  // Enter in a text field submits a form through its submit button, so this covers a press that
  // never touches the button itself. The Tab then shows that the button can still be reached.
  await userEvent.keyboard('{Enter}{Tab}');
  expect(document.activeElement).toBe(button.element());
  // On the button itself, Enter and the space bar each count as a press.
  await userEvent.keyboard('{Enter} ');
  await userEvent.click(button, { force: true });
  expect(submit).not.toHaveBeenCalled();
  expect(press).not.toHaveBeenCalled();
});

test('the reason is the description of the button, and is shown while it has the focus', async () => {
  const { getByRole } = await render(<Button disabledReason="The device is locked.">Start</Button>);
  // The reason stands inside the button but is hidden, so it counts for the description that
  // refers to it by id and not for the name, which stays `Start`.
  await expect.element(getByRole('button', { name: 'Start' })).toHaveAccessibleDescription('The device is locked.');
  await userEvent.keyboard('{Tab}');
  await expect.element(page.getByRole('tooltip')).toHaveTextContent('The device is locked.');
});

test('a reason that comes back is not shown to who has left the button', async () => {
  const { getByRole, rerender } = await render(<Button disabledReason="The device is locked.">Start</Button>);
  const tooltip = page.getByRole('tooltip');
  await userEvent.keyboard('{Tab}');
  await expect.element(tooltip).toBeVisible();
  await rerender(<Button>Start</Button>);
  // The focus leaves while there is no reason to show, so the tooltip has to forget that it was
  // open even though it is not on the page.
  (getByRole('button').element() as HTMLElement).blur();
  await rerender(<Button disabledReason="The device is locked.">Start</Button>);
  await expect.element(tooltip).not.toBeInTheDocument();
  // A finger does not hover: it presses.
  await userEvent.click(getByRole('button'), { force: true });
  await expect.element(tooltip).toBeVisible();
});

test('a disabled link has no address', async () => {
  const { getByRole } = await render(
    <Button href="#services" disabled>
      Services
    </Button>,
  );
  // An `a` without `href` has no link role by itself, so finding it by that role also checks that
  // the role is set explicitly.
  await expect.element(getByRole('link', { name: 'Services' })).not.toHaveAttribute('href');
  await expect.element(getByRole('link')).toHaveAttribute('aria-disabled', 'true');
});

test('a spinner takes the place of the icon, and a long word breaks where the page is narrow', async () => {
  const button = (busy?: string) => (
    <div style={{ inlineSize: 160 }}>
      <Button icon="refresh" busy={busy}>
        share-192-0-2-10-harbourwarehouse4
      </Button>
    </div>
  );
  const { getByRole, rerender } = await render(button());
  const control = getByRole('button').element() as HTMLElement;
  // The first child is the icon at first and the spinner once the button is busy.
  const place = () => (control.firstElementChild as HTMLElement).offsetLeft;
  const before = place();
  // The text is one long word. If it could not break, it would push the button beyond the 160
  // pixels of its container.
  expect(control.offsetWidth).toBe(160);
  await rerender(button('Refreshing'));
  expect(place()).toBe(before);
});
