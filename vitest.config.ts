import react from '@vitejs/plugin-react';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import type { BrowserCommand } from 'vitest/node';
import { ClosingLine } from './build/closing-line.ts';
import { kitStyles } from './build/kit-styles/vite-plugin.ts';

declare module 'vitest/browser' {
  interface BrowserCommands {
    /** Presses or releases the mouse where it is. */
    mouse: (action: 'down' | 'up') => Promise<void>;
  }
}
const mouse: BrowserCommand<['down' | 'up']> = ({ page }, action) => page.mouse[action]();

export default defineConfig({
  test: {
    reporters: ['default', new ClosingLine()],
    projects: [
      { test: { name: 'node', include: ['**/*.test.ts'], exclude: ['node_modules', 'dist'], testTimeout: 20_000, hookTimeout: 20_000 } },
      {
        plugins: [kitStyles(), react()],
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
            commands: { mouse },
          },
        },
      },
    ],
  },
});
