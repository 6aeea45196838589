/*
 * Checks in a real browser how often `useWidthClass` renders a component again and which width it
 * measures. A small component records its class at each render and also shows it as text.
 */
import { useRef } from 'react';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { useWidthClass } from './use-width.ts';

const seen: string[] = [];

function Measured() {
  const ref = useRef<HTMLParagraphElement>(null);
  const widthClass = useWidthClass(ref);
  seen.push(widthClass);
  return <p ref={ref}>{widthClass}</p>;
}

test('a component renders again only when its width class changes', async () => {
  const { container } = await render(<Measured />);
  const resize = async (width: number) => {
    container.style.width = `${width}px`;
    // Gives the resize observer and the render after it time to run.
    await new Promise((resolve) => setTimeout(resolve, 50));
  };
  await resize(700);
  // Forgets the renders of mounting and of the first resize.
  seen.length = 0;
  for (const width of [690, 689, 688.5, 500, 483, 482.5]) await resize(width);
  // 690 and 689 are still 'xs', like 700; 688.5 turns to 'xxs', which holds down to 483, and 482.5
  // to 'default'.
  expect(seen).toEqual(['xxs', 'default']);
});

test('the width class does not hang on the motion with which a dialog opens', async () => {
  const { getByText } = await render(
    <div style={{ inlineSize: 700, transform: 'scale(0.95)' }}>
      <Measured />
    </div>,
  );
  // Scaled, the box measures 700 × 0.95 = 665, which would be 'xxs'. The match is exact because
  // 'xxs' contains 'xs'.
  await expect.element(getByText('xs', { exact: true })).toBeVisible();
});
