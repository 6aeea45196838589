import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../ui-kit/kit.tsx';
import { NewsList, tell } from './news.tsx';

test('what fails in the same way again is told once, on top', async () => {
  await render(
    <Kit>
      <NewsList />
    </Kit>,
  );
  const fail = (content: string) => tell({ type: 'error', header: 'Automatic start not changed', content });
  for (const content of ['Harbour 3 does not answer.', 'Harbour 3 is locked.', 'Harbour 3 does not answer.']) fail(content);
  const told = () =>
    page
      .getByRole('listitem')
      .elements()
      .map(({ textContent }) => textContent);
  await expect.poll(told).toEqual([expect.stringContaining('does not answer'), expect.stringContaining('is locked')]);
});
