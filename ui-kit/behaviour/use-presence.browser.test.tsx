/*
 * Checks that what `usePresence` shows stays while its fade runs, leaves at once where nothing
 * moves, and comes back when shown again. `Message` starts the fade from `isLeaving`.
 */
import { useRef } from 'react';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { usePresence } from './use-presence.ts';

function Message({ isShown, motion }: { isShown: boolean; motion?: string }) {
  const ref = useRef(null);
  const { isPresent, isLeaving } = usePresence(isShown, ref);
  // The endless turn inside the message must not count: `motionEnd` filters out what has an end
  // time of Infinity, or the message would never go.
  return (
    isPresent && (
      <p ref={ref} style={{ opacity: isLeaving ? 0 : 1, transition: motion }}>
        Saved
        <i style={{ animation: 'turn 1s infinite' }} />
      </p>
    )
  );
}

test.each([
  ['moves', 'opacity 300ms', true],
  ['does not move', undefined, false],
])('what %s leaves the page when it has ended', async (_how, motion, isStillThere) => {
  const { container, rerender } = await render(<Message isShown motion={motion} />);
  // What was never drawn has nothing to move from.
  await new Promise(requestAnimationFrame);
  await new Promise(requestAnimationFrame);
  await rerender(<Message isShown={false} motion={motion} />);
  expect(container.textContent === 'Saved').toBe(isStillThere);
  await expect.poll(() => container.textContent).toBe('');
  await rerender(<Message isShown motion={motion} />);
  expect(container.textContent).toBe('Saved');
});
