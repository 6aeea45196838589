/*
 * Renders every example in the gallery once per mode and expects axe to find no violations.
 */
import axe from 'axe-core';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { examples } from './examples.ts';
import { Gallery } from './gallery.tsx';

/**
 * Each entry is appended to the address as it is, so `classic&dark` turns on two switches at once.
 */
const modes = ['', 'dark', 'compact', 'classic', 'classic&dark', 'rtl'];

test.each([...examples.keys()])('%s is accessible in every mode', async (component) => {
  for (const mode of modes) {
    const { container, unmount } = await render(<Gallery address={`component=${component}&still&${mode}`} />);
    const { violations } = await axe.run(container);
    const faults = violations.flatMap(({ id, nodes }) => nodes.map((node) => `${id}: ${node.html} ${node.failureSummary}`));
    expect(faults, mode).toEqual([]);
    await unmount();
  }
});
