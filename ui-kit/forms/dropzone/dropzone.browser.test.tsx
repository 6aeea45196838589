/*
 * Drops real files from the project on a dropzone, through the browser's debugging protocol, as a
 * script cannot make a drag that carries files and folders of the system. `drag` sends one event
 * at a time, so a test has to enter first, then move, then drop. `show` gives the elements to aim
 * at and spies that record the names of files.
 */
import { expect, test, vi } from 'vitest';
import { cdp, server } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Dropzone } from './dropzone.tsx';

/** Moves files from the system over an element, or lets go of them there. */
async function drag(type: 'dragEnter' | 'dragOver' | 'drop', target: Element, ...files: string[]) {
  const { x, y } = target.getBoundingClientRect();
  // The test runs in a frame, but the protocol counts from the outer page. The frame's own
  // position has to be added, or the events would land elsewhere.
  const frame = (window.frameElement as Element).getBoundingClientRect();
  await cdp().send('Input.dispatchDragEvent', {
    type,
    x: frame.x + x + 2,
    y: frame.y + y + 2,
    data: { items: [], files: files.map((file) => `${server.config.root}/${file}`), dragOperationsMask: 1 },
  });
}

const names = (files: File[]) => files.map(({ name }) => name);

async function show(props: { accept?: string; multiple?: boolean }) {
  const taken = vi.fn();
  const refused = vi.fn();
  const { getByText, getByTestId } = await render(
    <>
      <p>Outside</p>
      <Dropzone {...props} data-testid="zone" onFiles={(files) => taken(names(files))} onRefuse={(files) => refused(names(files))}>
        <p>Drop here</p>
        <p>Or there</p>
      </Dropzone>
    </>,
  );
  return {
    taken,
    refused,
    zone: getByTestId('zone').element(),
    inside: getByText('Drop here').element(),
    beside: getByText('Or there').element(),
    outside: getByText('Outside').element(),
  };
}

// In the second row `tsconfig.json` is of the right kind but one too many, so it is refused with
// the rest. The folder `docs` is refused even where any kind of file is accepted.
test.each([
  ['several', { accept: '.json, text/markdown', multiple: true }, ['package.json', 'tsconfig.json', 'README.md'], ['docs']],
  ['one', { accept: '.json' }, ['package.json'], ['tsconfig.json', 'README.md', 'docs']],
  ['of any kind', { multiple: true }, ['package.json', 'README.md'], ['docs']],
])('takes only what is accepted: %s', async (_what, props, fitting, others) => {
  const { taken, refused, inside } = await show(props);
  const files = [...fitting, ...others];
  await drag('dragEnter', inside, ...files);
  await drag('dragOver', inside, ...files);
  await drag('drop', inside, ...files);
  await expect.poll(() => taken.mock.calls).toEqual([[fitting]]);
  expect(refused.mock.calls).toEqual([[others]]);
});

test('shows that files are over it, without a flicker over what is in it', async () => {
  const { zone, inside, beside, outside } = await show({});
  // Notes the class at each change. Moving between the zone and its children also fires
  // `dragleave`, and if that cleared the hover, there would be more than the two entries for
  // coming in and going out.
  const looks: string[] = [];
  const observer = new MutationObserver(() => looks.push(zone.className));
  observer.observe(zone, { attributes: true });
  await drag('dragEnter', outside, 'package.json');
  for (const target of [outside, zone, inside, beside, zone, inside, outside]) await drag('dragOver', target, 'package.json');
  await expect.poll(() => looks).toHaveLength(2);
  expect(looks[0]).toContain('hovered');
  expect(looks[1]).not.toContain('hovered');
});

test('the browser does not get a file beside it either, which it would open in place of the page', async () => {
  const { outside } = await show({});
  const moves: DragEvent[] = [];
  // Added after the dropzone's own listener on the window, and so called after it. Only then does
  // `defaultPrevented` show what that one did.
  const watch = (event: DragEvent) => moves.push(event);
  window.addEventListener('dragover', watch);
  await drag('dragEnter', outside, 'package.json');
  await drag('dragOver', outside, 'package.json');
  window.removeEventListener('dragover', watch);
  // `every` is true for an empty list, so the next check would pass even if no event had come.
  expect(moves.length).toBeGreaterThan(0);
  expect(moves.every(({ defaultPrevented }) => defaultPrevented)).toBe(true);
});
