/*
 * Checks that the announcer's text stays off screen even against page rules marked as important.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { ScreenReaderAnnouncer } from './screen-reader-announcer.tsx';

test('no rule of a page brings the text on screen', async () => {
  const { getByText } = await render(
    <div className="page">
      <style>{'.page span { position: static !important; top: 0 !important; left: 0 !important }'}</style>
      <ScreenReaderAnnouncer>3 devices match</ScreenReaderAnnouncer>
    </div>,
  );
  const { right, bottom } = getByText('3 devices match').element().getBoundingClientRect();
  // With both its right and bottom edges below 0 the text lies wholly outside the viewport.
  expect(Math.max(right, bottom)).toBeLessThan(0);
});
