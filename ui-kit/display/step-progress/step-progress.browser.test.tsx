/*
 * Checks, in both directions, that the steps tell assistive technology how they stand, and that
 * they divide the room evenly.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { type Step, StepProgress } from './step-progress.tsx';

/**
 * The long title would make its step wider than the others if steps grew with their content.
 */
const steps: Step[] = [
  { status: 'success', title: 'Upload', details: '4.3.0' },
  { status: 'loading', title: 'Install-and-restart-and-unlock-and-install-again' },
  { status: 'not-started', title: 'Unlock' },
];

test.each([false, true])('each step says how it stands, and which one runs (horizontal: %s)', async (horizontal) => {
  const { getByRole } = await render(
    <div style={{ inlineSize: 300 }}>
      <StepProgress steps={steps} horizontal={horizontal} />
    </div>,
  );
  const items = getByRole('listitem').elements() as HTMLElement[];
  expect(items.map((item) => item.querySelector('[role="img"]')?.getAttribute('aria-label'))).toEqual([
    'Done',
    'In progress',
    'Not started',
  ]);
  expect(items.map(({ ariaCurrent }) => ariaCurrent)).toEqual([null, 'step', null]);
  // Side by side, three steps share 300 pixels, 100 each. Below each other, each takes all 300.
  expect(items.map(({ offsetWidth }) => offsetWidth)).toEqual(Array(3).fill(horizontal ? 100 : 300));
});
