import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ErrorBoundary } from './error-boundary.tsx';

function Services({ device }: { device: { failures: number } }) {
  if (device.failures > 0) throw new Error('No services');
  return <button type="button">File share</button>;
}

test.each([false, true])(
  'what failed can be tried again, without a box around what is said (part of the frame: %s)',
  async (isFramePart) => {
    // React writes each failure there.
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const device = { failures: 2 };
    const onError = vi.fn(() => {
      device.failures -= 1;
    });
    const { container } = await render(
      <div>
        <ErrorBoundary isFramePart={isFramePart} onError={onError}>
          <Services device={device} />
        </ErrorBoundary>
        <button type="button">Help</button>
      </div>,
    );
    expect(getComputedStyle(container.firstElementChild?.firstElementChild as Element).display).toBe('contents');

    await expect.element(page.getByRole('alert')).toHaveTextContent('This part of the page has failed.');
    await userEvent.click(page.getByRole('button', { name: 'Try again' }));
    await expect.element(page.getByRole('button', { name: 'Try again' })).toHaveFocus();
    await userEvent.keyboard('{Enter}');
    await expect.element(page.getByRole('button', { name: 'File share' })).toHaveFocus();
    expect(onError).toHaveBeenCalledTimes(2);
  },
);

test('a failure does not outlast the page that has failed', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { rerender } = await render(
    <ErrorBoundary>
      <Services device={{ failures: 1 }} />
    </ErrorBoundary>,
  );
  await rerender(
    <ErrorBoundary>
      <p>Network</p>
    </ErrorBoundary>,
  );
  await expect.element(page.getByText('Network')).toBeVisible();
  expect(page.getByRole('alert').elements()).toEqual([]);
});
