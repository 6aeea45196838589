import react from '@vitejs/plugin-react';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { ClosingLine } from './build/closing-line.ts';

export default defineConfig({
  test: {
    reporters: ['default', new ClosingLine()],
    projects: [
      { test: { name: 'node', include: ['**/*.test.ts'], exclude: ['node_modules', 'dist'], testTimeout: 20_000 } },
      {
        plugins: [react()],
        test: {
          name: 'browser',
          include: ['**/*.browser.test.tsx'],
          exclude: ['node_modules', 'dist'],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({ launchOptions: { executablePath: process.env.TESSARY_BROWSER } }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
    ],
  },
});
