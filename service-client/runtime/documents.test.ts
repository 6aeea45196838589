import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { documentDomain } from '../models/domains.ts';

test('a document names the domain that is set when it is read', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tessary-documents-'));
  writeFileSync(join(folder, 'model.json'), JSON.stringify({ metadata: { globalEndpoint: `lodix.${documentDomain}` } }));
  vi.stubEnv('BRENN_DOMAIN_MAIN', 'services.test');
  vi.resetModules();
  const { openDocuments } = await import('./documents.ts');
  expect(await openDocuments(folder).model()).toEqual({ metadata: { globalEndpoint: 'lodix.services.test' } });
  vi.unstubAllEnvs();
});
