/*
 * Registers a test for each gallery entry, which renders it in one mode after another and lets axe
 * look for faults.
 */
import axe from 'axe-core';
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { examples, pages } from './examples.ts';
import { Gallery } from './gallery.tsx';

async function expectAccessible(part: axe.ElementContext, where: string) {
  // What lies over the page stands outside its landmarks.
  const { violations } = await axe.run(part, { rules: { region: { enabled: false } } });
  // One line for each faulty node, so that a failed comparison with the empty list names the rule
  // and the element.
  const faults = violations.flatMap(({ id, nodes }) => nodes.map((node) => `${id}: ${node.html} ${node.failureSummary}`));
  expect(faults, where).toEqual([]);
}

/** Tests each component of the gallery in the given modes, and what it opens too if `opens` is set. */
export function testAccessibility(modes: readonly string[], { opens = false } = {}) {
  test.each([...examples.keys(), ...pages.keys()])('%s is accessible', { timeout: 180_000 }, async (component) => {
    for (const mode of modes) {
      const { container, unmount } = await render(<Gallery address={`component=${component}&still&${mode}`} />);
      // Parts that still load would be checked half drawn.
      await expect.poll(() => container.querySelector('[aria-busy="true"]'), { timeout: 10_000 }).toBeNull();
      await expectAccessible(container, mode);
      const openers = container.querySelectorAll('main [aria-haspopup]:enabled:not([aria-disabled], [aria-haspopup="false"])');
      for (const opener of opens ? openers : []) {
        await userEvent.click(opener);
        // Looks only at what opened outside the container, as the container itself has passed
        // already.
        await expectAccessible({ include: [document.body], exclude: [container] }, `${mode}, with ${opener.textContent} open`);
        // Closes it again, so that the next opener is checked by itself.
        await userEvent.keyboard('{Escape}');
      }
      await unmount();
    }
  });
}
