/*
 * Renders Account against a bridge that refuses the vendor call, and checks which words the
 * operator gets: one code still counts as signed in, the other does not.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Account } from './account.tsx';

test.each([
  ['AccessDeniedException', 'Signed in, last answer'],
  ['ExpiredTokenException', 'Brenn did not accept profile north-sea'],
])('an account whose question is refused with %s is told as "%s"', async (code, words) => {
  const callJobs = async () => {
    throw Object.assign(new Error(), { problem: { kind: 'refused', code, message: 'No.' } });
  };
  const describeAccount = async () => ({ profile: 'north-sea', profiles: ['north-sea'], region: 'eu-coast-1' });
  Object.assign(globalThis, { bridge: { callJobs, describeAccount } });
  // React Query would by default repeat a failed query three times before it reports the error.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  await render(
    <QueryClientProvider client={client}>
      <Account />
    </QueryClientProvider>,
  );
  await expect.element(page.getByText(words)).toBeVisible();
});
