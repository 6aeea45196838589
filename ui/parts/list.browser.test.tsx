import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../ui-kit/kit.tsx';
import { List } from './list.tsx';

test('a list leaves out the columns that do not fit, and has them again where there is room', async () => {
  const wide = () => <div style={{ inlineSize: 150 }} />;
  const listIn = (width: number) => (
    <Kit>
      <div style={{ inlineSize: width }}>
        <List
          name="Ports"
          columns={[
            { id: 'port', header: 'Port', cell: wide },
            { id: 'mask', header: 'Mask', from: 200, cell: wide },
            { id: 'gateway', header: 'Gateway', from: 100, cell: wide },
          ]}
          keyOf={String}
          rows={[1]}
          query={{ isLoading: false, error: null }}
        />
      </div>
    </Kit>
  );
  const headers = () =>
    page
      .getByRole('columnheader')
      .elements()
      .map(({ textContent }) => textContent);
  const { rerender } = await render(listIn(700));
  await expect.poll(headers).toEqual(['Port', 'Mask', 'Gateway']);
  await rerender(listIn(500));
  await expect.poll(headers).toEqual(['Port', 'Gateway']);
  await rerender(listIn(700));
  await expect.poll(headers).toEqual(['Port', 'Mask', 'Gateway']);
});
