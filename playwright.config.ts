import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  fullyParallel: true,
  // Each worker runs its own browser and station services, which use more than one core.
  workers: Math.max(2, Math.round(availableParallelism() * 0.6)),
  // A slow CI machine must not block a change; the report lists the tests that needed a retry.
  retries: process.env.CI ? 1 : 0,
  // Only a failing test takes this long. Shorter limits would fail others on a busy machine.
  timeout: 120_000,
  expect: { timeout: 20_000, toPass: { intervals: [100] } },
  reporter: [['list']],
  use: {
    viewport: { width: 390, height: 844 },
    locale: 'de-DE',
    timezoneId: 'Europe/Berlin',
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium',
      args: [
        '--autoplay-policy=no-user-gesture-required',
        '--disable-background-networking',
        // A second name for this machine, because browsers give "localhost" additional rights.
        '--host-resolver-rules=MAP radio.test 127.0.0.1',
      ],
    },
  },
});
