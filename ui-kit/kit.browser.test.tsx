import { afterEach, expect, test } from 'vitest';
import { cdp } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Button } from './forms/button/button.tsx';
import { examples } from './gallery/examples.ts';
import { Kit } from './kit.tsx';
import type { Modes } from './tokens/modes.ts';

const showAll = (modes: Modes = {}) =>
  render(
    <Kit motionOff {...modes}>
      {[...examples].map(([name, Example]) => (
        <Example key={name} />
      ))}
    </Kit>,
  );

const names = [...getComputedStyle(document.documentElement)].filter((name) => !name.startsWith('--'));

/** How everything in the page looks, also what stands before and after the content of elements. */
function looks(root: Element) {
  for (const animation of document.getAnimations()) animation.currentTime = 0;
  return [...root.querySelectorAll('*')].flatMap((element) =>
    [undefined, '::before', '::after'].map((part) => {
      const style = getComputedStyle(element, part);
      if (part && style.content === 'none') return [part, []] as const;
      return [
        `${element.tagName}.${element.getAttribute('class')}${part ?? ''}`,
        names.map((name) => `${name}: ${style.getPropertyValue(name)}`),
      ] as const;
    }),
  );
}

const differences = (before: ReturnType<typeof looks>, after: ReturnType<typeof looks>) =>
  before.flatMap(([element, look], index) =>
    look.filter((value, at) => after[index]?.[1][at] !== value).map((value) => `${element} had ${value}`),
  );

const stylesheets = () => [...document.head.querySelectorAll('style')];
const media = (name: string) => cdp().send('Emulation.setEmulatedMedia', { media: name });
afterEach(() => media(''));

test('no stylesheet needs to come before another', async () => {
  const { container } = await showAll({ visualRefresh: true });
  const before = looks(container);
  document.head.append(...stylesheets().reverse());
  const after = looks(container);
  document.head.append(...stylesheets().reverse());
  expect(differences(before, after)).toEqual([]);
});

test('a page without the token sheet shows the classic look in light', async () => {
  const { container } = await showAll();
  const before = looks(container);
  const sheet = stylesheets().find(({ textContent }) => textContent?.includes('--brennui-version-info'));
  sheet?.remove();
  const after = looks(container);
  if (sheet) document.head.append(sheet);
  expect(sheet).toBeDefined();
  expect(differences(before, after)).toEqual([]);
});

test('dark mode prints in light', async () => {
  const { container, unmount } = await showAll({ visualRefresh: true, dark: true });
  const onScreen = looks(container);
  await media('print');
  const printed = looks(container);
  await unmount();
  const light = await showAll({ visualRefresh: true });
  expect(differences(looks(light.container), printed)).toEqual([]);
  expect(differences(onScreen, printed)).not.toEqual([]);
});

test('neither the rules of a page nor what surrounds a component change it', async () => {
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

test.each([
  ['the page moves nothing', { motionOff: true }, ''],
  ['the operator wants less motion', { motionOff: false }, 'reduce'],
])('only spinners move when %s', async (_when, modes, preference) => {
  await cdp().send('Emulation.setEmulatedMedia', { features: [{ name: 'prefers-reduced-motion', value: preference }] });
  const { container } = await showAll({ visualRefresh: true, ...modes });
  const moving = [...container.querySelectorAll('*')].filter((element) => {
    const { animationName, transitionDuration } = getComputedStyle(element);
    return animationName !== 'none' || transitionDuration !== '0s';
  });
  expect(moving.map(({ className }) => className)).toEqual(moving.map(() => expect.stringContaining('brennui_size-')));
});
