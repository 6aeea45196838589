import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../ui-kit/kit.tsx';
import { Question } from './question.tsx';

test.each([
  ['web-cache ', 'web-cache'],
  ['web  cache', 'web cache'],
  ['web\u00a0cache\u200b', 'web cache'],
  ['Kranfu\u0308hrer', 'Kranf\u00fchrer'],
])('%j is confirmed by typing what it looks like', async (name, typed) => {
  await render(
    <Kit>
      <Question title="Delete it?" act="Delete" typeToConfirm={name} onConfirm={async () => {}} onClose={() => {}}>
        Its data are deleted.
      </Question>
    </Kit>,
  );
  const act = page.getByRole('button', { name: 'Delete' });
  await userEvent.fill(page.getByRole('textbox'), typed.slice(0, -1));
  await expect.element(act).toBeDisabled();
  await userEvent.fill(page.getByRole('textbox'), typed);
  await expect.element(act).toBeEnabled();
});
