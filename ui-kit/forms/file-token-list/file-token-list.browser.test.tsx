/*
 * Checks a list of chosen files in a real browser: where the focus goes after a removal, whether
 * the addresses of pictures are released, and that read-only files stay. `Files` owns the list, as
 * the component only reports what is to be removed.
 */
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FileTokenList, type FileTokenListProps } from './file-token-list.tsx';

// Two of them have the same name.
const chosen = ['a.png', 'b.png', 'b.png', 'c.png'].map((name) => ({ file: new File([], name, { type: 'image/png' }) }));

function Files(props: Partial<FileTokenListProps>) {
  const [files, setFiles] = useState(chosen);
  return <FileTokenList {...props} files={files} onRemove={(removed) => setFiles(files.filter(({ file }) => file !== removed))} />;
}

const removeButtons = () => page.getByRole('button', { name: /^Remove/ }).elements();
afterEach(() => vi.restoreAllMocks());

test('after a removal the focus is on the button that removes the next file', async () => {
  await render(<Files />);
  await userEvent.click(removeButtons()[1] as Element);
  expect(removeButtons()).toHaveLength(3);
  // The second "b.png" has moved up to index 1. Enter then removes that one too, which leaves
  // "c.png" at the same index.
  expect(document.activeElement).toBe(removeButtons()[1]);
  await userEvent.keyboard('{Enter}');
  expect(removeButtons().map((button) => button.getAttribute('aria-label'))).toEqual(['Remove a.png', 'Remove c.png']);
  expect(document.activeElement).toBe(removeButtons()[1]);
});

test('the addresses of pictures are released', async () => {
  const make = vi.spyOn(URL, 'createObjectURL');
  const release = vi.spyOn(URL, 'revokeObjectURL');
  const { unmount } = await render(<Files showThumbnail />);
  await userEvent.click(removeButtons()[0] as Element);
  // Only the removed picture gives up its address. The other tokens keep their keys, so they stay
  // mounted and make no new ones.
  expect(release).toHaveBeenCalledExactlyOnceWith(make.mock.results[0]?.value);
  await unmount();
  // Sorted, since only the set of addresses matters and not the order of their release.
  expect(release.mock.calls.flat().sort()).toEqual(make.mock.results.map(({ value }) => value).sort());
});

test('no key removes a read-only file', async () => {
  await render(<Files readOnly />);
  for (let press = 0; press < 3; press += 1) await userEvent.keyboard('{Tab}{Enter} {Backspace}{Delete}');
  expect(removeButtons()).toHaveLength(4);
});
