/*
 * Compares computed styles and screenshots in a real browser to show that the kit's look holds up
 * under changed conditions. Most checks render a gallery example, record its look, change one
 * thing and list the differences. Stylesheets and emulated media belong to the whole page, so
 * tests that change them have to put them back.
 */
import type { ComponentType, ReactElement } from 'react';
import { afterEach, describe, expect, test } from 'vitest';
import { cdp, page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ProgressBar } from './display/progress-bar/progress-bar.tsx';
import { Button } from './forms/button/button.tsx';
import { Input } from './forms/input/input.tsx';
import { SegmentedControl } from './forms/segmented-control/segmented-control.tsx';
import { examples, pages } from './gallery/examples.ts';
import { Kit } from './kit.tsx';
import type { Modes } from './tokens/modes.ts';

/**
 * Custom properties are left out: they may differ as long as what they lead to stays the same.
 */
const names = [...getComputedStyle(document.documentElement)].filter((name) => !name.startsWith('--'));

/** How everything in an element looks, also what stands before and after the content of elements. */
function looks(root: Element) {
  // Sets running animations back to their start; otherwise two records would differ by the time
  // between them.
  for (const animation of document.getAnimations()) animation.currentTime = 0;
  return [...root.querySelectorAll(':not(svg *)')].flatMap((element) =>
    [undefined, '::before', '::after'].map((part) => {
      const style = getComputedStyle(element, part);
      // An empty entry keeps the place, since `differences` pairs entries by their position.
      if (part && style.content === 'none') return [part, []] as const;
      return [
        `${element.tagName}.${element.getAttribute('class')}${part ?? ''}`,
        names.map((name) => `${name}: ${style.getPropertyValue(name)}`),
      ] as const;
    }),
  );
}

/**
 * Both records must come from the same structure of elements. Only the old value is reported, and
 * entries that `after` has in excess go unnoticed.
 */
const differences = (before: ReturnType<typeof looks>, after: ReturnType<typeof looks>) =>
  before.flatMap(([element, look], index) =>
    look.filter((value, at) => after[index]?.[1][at] !== value).map((value) => `${element} had ${value}`),
  );

const stylesheets = () => [...document.head.querySelectorAll('style')];
const emulate = (media: string, { reducedMotion = '', forcedColors = '' } = {}) =>
  cdp().send('Emulation.setEmulatedMedia', {
    media,
    features: [
      { name: 'prefers-reduced-motion', value: reducedMotion },
      { name: 'forced-colors', value: forcedColors },
    ],
  });
// Emulated media outlast a test, so they are cleared even when it fails.
afterEach(() => emulate(''));

describe.each([...examples, ...pages])('%s', (_name, Example: ComponentType) => {
  const show = async (modes: Modes) => {
    const screen = await render(
      <Kit {...modes}>
        <Example />
      </Kit>,
    );
    // Waits for parts that load late, as their arrival between two records would count as a
    // difference.
    await expect.poll(() => screen.container.querySelector('[aria-busy="true"]'), { timeout: 10_000 }).toBeNull();
    // By the second frame, what goes by its own width has measured it.
    for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
    return screen;
  };

  test('needs no stylesheet to come before another', async () => {
    const { container } = await show({ visualRefresh: true, motionOff: true });
    const before = looks(container);
    // Appending an element that is already in the page moves it, so this reverses the order
    // without making copies.
    document.head.append(...stylesheets().reverse());
    const after = looks(container);
    // Reversing again restores the order for later tests, and does so before the expectation can
    // fail.
    document.head.append(...stylesheets().reverse());
    expect(differences(before, after)).toEqual([]);
  });

  test('shows the classic look in light on a page without the token sheet', async () => {
    const { container } = await show({ motionOff: true });
    // Only the sheet has the colours and sizes of parts like flash messages.
    for (const part of container.querySelectorAll('[class*="brennui-context-"]'))
      part.classList.value = part.classList.value.replaceAll(/brennui-context-\S+/g, '');
    const before = looks(container);
    const sheet = stylesheets().find(({ textContent }) => textContent?.includes('--brennui-version-info')) as HTMLStyleElement;
    sheet.remove();
    const after = looks(container);
    // The sheet returns to the end of the head, not to its old place, which is harmless only as
    // long as the order of the sheets doesn't matter.
    document.head.append(sheet);
    expect(differences(before, after)).toEqual([]);
  });

  test('prints in light from dark mode', async () => {
    const { container, unmount } = await show({ visualRefresh: true, motionOff: true, dark: true });
    const onScreen = looks(container);
    await emulate('print');
    const printed = looks(container);
    await unmount();
    // Print is still emulated here, so both sides of the first comparison are printed looks.
    const light = await show({ visualRefresh: true, motionOff: true });
    expect(differences(looks(light.container), printed)).toEqual([]);
    // Without this, the test would also pass if the emulation had no effect at all.
    expect(differences(onScreen, printed)).not.toEqual([]);
  });

  test.each([
    ['the page moves nothing', { motionOff: true }, ''],
    ['the operator wants less motion', {}, 'reduce'],
  ])('moves nothing but spinners when %s', async (_when, modes, reducedMotion) => {
    await emulate('', { reducedMotion });
    const { container } = await show({ visualRefresh: true, ...modes });
    // Skips only elements that carry the attribute themselves; their descendants are still
    // checked.
    const moving = [...container.querySelectorAll(':not([aria-hidden="true"])')].filter((element) => {
      const { animationName, transitionDuration } = getComputedStyle(element);
      return animationName !== 'none' || transitionDuration !== '0s';
    });
    expect(moving).toEqual([]);
  });
});

test('neither the rules of a page nor what surrounds a component change it', async () => {
  // The page sets inherited properties, which the button must reset, and a rule with three
  // classes, which the kit's own must outrank.
  const { getByRole } = await render(
    <div className="page" style={{ textAlign: 'center', textTransform: 'uppercase', fontFamily: 'serif' }}>
      <style>{'.page .mine.mine { text-decoration: underline }'}</style>
      <Button className="mine">Start</Button>
    </div>,
  );
  const { textAlign, textTransform, textDecorationLine, fontFamily } = getComputedStyle(getByRole('button').element());
  expect({ textAlign, textTransform, textDecorationLine }).toEqual({
    textAlign: 'start',
    textTransform: 'none',
    textDecorationLine: 'none',
  });
  expect(fontFamily).toContain('Roboto');
});

test('the newer look changes neither compact density nor motion that is off', async () => {
  const { getByRole } = await render(
    <Kit visualRefresh compact motionOff>
      <Input aria-label="Address" />
    </Kit>,
  );
  expect((getByRole('textbox').element() as HTMLElement).offsetHeight).toBe(28);
  const durations = [...document.body.computedStyleMap()].filter(([name]) => name.startsWith('--motion-duration-'));
  // An empty list would pass the next check without proving anything.
  expect(durations.length).toBeGreaterThan(9);
  expect(durations.filter(([, values]) => String([...values]) !== '0ms')).toEqual([]);
});

const views = ['List', 'Map'].map((label) => ({ value: label, label }));
// Each row gives the role to look for and a component in two states, which must remain
// distinguishable once the system replaces the colours.
test.each<[string, string, (isFirst: boolean) => ReactElement]>([
  [
    'which segment is chosen',
    'radiogroup',
    (isFirst) => <SegmentedControl aria-label="View" segments={views} value={isFirst ? 'List' : 'Map'} onChange={() => {}} />,
  ],
  ['how long a bar is', 'progressbar', (isFirst) => <ProgressBar aria-label="Storage" value={isFirst ? 0.2 : 0.6} />],
])('colours that the system enforces show %s', async (_what, role, example) => {
  await page.viewport(1000, 800);
  await emulate('', { forcedColors: 'active' });
  const show = (isFirst: boolean) => (
    <Kit visualRefresh motionOff>
      {example(isFirst)}
    </Kit>
  );
  const { getByRole, rerender } = await render(show(true));
  // With `save` off the picture comes back as a string and leaves no file, so two pictures can be
  // compared directly.
  const picture = () => page.screenshot({ element: getByRole(role), save: false });
  const first = await picture();
  await rerender(show(false));
  expect(await picture()).not.toBe(first);
});
