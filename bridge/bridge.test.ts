import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { openBridge } from './bridge.ts';

test('a fault of the application itself is logged with its reason, and is no trouble of the device', async () => {
  const logFault = vi.fn();
  const data = mkdtempSync(join(tmpdir(), 'tessary-bridge-'));
  const desktop = { askWhereToSave: vi.fn(), showFolder: vi.fn() };
  const { calls } = openBridge({ data, documents: '/nowhere', desktop, log: vi.fn(), logFault, onCallEnd: vi.fn() });
  await expect(calls.addDevice({ address: '127.0.0.1', name: '' })).rejects.toMatchObject({ problem: { kind: 'unexpected' } });
  const error = expect.objectContaining({ message: expect.stringContaining('/nowhere') });
  expect(logFault).toHaveBeenCalledExactlyOnceWith('The call addDevice failed', { error });
});
