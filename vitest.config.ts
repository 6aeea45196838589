import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import type { BrowserCommand } from 'vitest/node';
import { ClosingLine } from './build/closing-line.ts';
import { LongestFirst } from './build/longest-first.ts';
import { pagePlugins } from './build/page-plugins.ts';
import { findBrowser } from './build/set-up.mjs';

declare module 'vitest/browser' {
  interface BrowserCommands {
    /** Presses or releases the mouse where it is, or takes it out of the page. */
    mouse: (action: MouseAction) => Promise<void>;
  }
}
type MouseAction = 'down' | 'up' | 'away';
const mouse: BrowserCommand<[MouseAction]> = ({ page }, action) => (action === 'away' ? page.mouse.move(-1, -1) : page.mouse[action]());

/** The tests of the whole application. */
const application = ['test/{end-to-end,look}/*.test.ts'];
const timeouts = { testTimeout: 20_000, hookTimeout: 20_000 };

export default defineConfig({
  test: {
    reporters: ['default', new ClosingLine()],
    sequence: { sequencer: LongestFirst },
    projects: [
      { test: { name: 'node', include: ['**/*.test.ts'], exclude: ['node_modules', 'dist', ...application], ...timeouts } },
      // Time matters to them, so they run when the others are done, and few at a time.
      { test: { name: 'application', include: application, ...timeouts, maxWorkers: 3, sequence: { groupOrder: 1 } } },
      {
        plugins: pagePlugins(),
        test: {
          name: 'browser',
          include: ['**/*.browser.test.tsx'],
          exclude: ['node_modules', 'dist'],
          setupFiles: 'build/mouse-away.ts',
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({ launchOptions: { executablePath: findBrowser() } }),
            instances: [{ browser: 'chromium' }],
            commands: { mouse },
          },
        },
      },
    ],
  },
});
