/*
 * Checks how the error boundary recovers: by the operator's retry, and by getting other children.
 * A small component fails on demand while it renders, and the tests follow the message, the button
 * and the focus.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ErrorBoundary } from './error-boundary.tsx';

/**
 * Throws while rendering, which is where an error boundary catches. It reads a flag from an object
 * the test keeps, so a test can repair the device without rendering again.
 */
function Services({ device }: { device: { isReady: boolean } }) {
  if (!device.isReady) throw new Error('No services');
  return <button type="button">File share</button>;
}

test.each([false, true])(
  'what failed can be tried again, without a box around what is said (part of the frame: %s)',
  async (isFramePart) => {
    // React writes each failure there.
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const device = { isReady: false };
    const { container } = await render(
      <div>
        <ErrorBoundary isFramePart={isFramePart}>
          <Services device={device} />
        </ErrorBoundary>
        <button type="button">Help</button>
      </div>,
    );
    // `contents` means that the element around the message makes no box, so its children take part
    // in the layout of the parent.
    expect(getComputedStyle(container.firstElementChild?.firstElementChild as Element).display).toBe('contents');

    await expect.element(page.getByRole('alert')).toHaveTextContent('This part of the page has failed.');
    await userEvent.click(page.getByRole('button', { name: 'Try again' }));
    // The device is still not ready, so this retry fails again. The focus has to be on the button
    // that is there afterwards, or the Enter below would reach nothing.
    await expect.element(page.getByRole('button', { name: 'Try again' })).toHaveFocus();
    device.isReady = true;
    await userEvent.keyboard('{Enter}');
    await expect.element(page.getByRole('button', { name: 'File share' })).toHaveFocus();
  },
);

test('a failure does not outlast the page that has failed', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { rerender } = await render(
    <ErrorBoundary>
      <Services device={{ isReady: false }} />
    </ErrorBoundary>,
  );
  // The child changes from `Services` to a `p`. The boundary compares type and key of its child
  // and drops the failure when either differs, without a retry.
  await rerender(
    <ErrorBoundary>
      <p>Network</p>
    </ErrorBoundary>,
  );
  await expect.element(page.getByText('Network')).toBeVisible();
  expect(page.getByRole('alert').elements()).toEqual([]);
});
