import { resolve } from 'node:path';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { launchOptions } from './tools/chromium.mjs';

/** Generous, for the first test of a worker on a cold cache and a busy machine; nothing waits this long to pass. */
const PATIENCE = { testTimeout: 180_000, hookTimeout: 90_000 };
/** The browser's project does not inherit it. More workers only starve each other and the one devserver. */
const maxWorkers = 4;

/** The orders of `npm run screens` and `npm run monkey`, as JSON. */
const { SCREENS = 'null', MONKEY = '', SHOTS } = process.env;
/** The monkey takes a picture only when it fails. */
const SHOTS_FOLDER = SHOTS === '1' || MONKEY ? resolve('.cache/shots') : '';

export default defineConfig({
  test: {
    maxWorkers,
    projects: [
      {
        extends: './vite.config.ts',
        test: {
          name: 'browser',
          maxWorkers,
          ...PATIENCE,
          include: [MONKEY ? 'src/testing/monkey/main.ts' : 'src/**/*.test.ts'],
          exclude: ['**/*.node.test.ts'],
          // Importing PixiJS and the game once per worker, not once per file, is ten times faster.
          isolate: false,
          env: { SHOTS_FOLDER, SCREENS, MONKEY },
          setupFiles: ['src/testing/setup.ts'],
          browser: {
            enabled: true,
            headless: true,
            provider: playwright({ launchOptions: launchOptions() }),
            instances: [{ browser: 'chromium' }],
            viewport: { width: 1280, height: 720 },
            screenshotFailures: false,
          },
        },
      },
      {
        test: {
          name: 'node',
          ...PATIENCE,
          include: ['src/**/*.node.test.ts', '{devserver,tools,e2e}/**/*.test.ts'],
        },
      },
    ],
  },
});
