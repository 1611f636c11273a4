import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';

const isCI = Boolean(process.env.CI);

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  fullyParallel: true,
  // Each worker runs its own browser and station services, which use more than one core.
  workers: Math.max(2, Math.round(availableParallelism() * 0.6)),
  // A slow CI machine must not block a change; the report lists the tests that needed a retry.
  retries: isCI ? 1 : 0,
  timeout: isCI ? 120_000 : 60_000,
  expect: { timeout: isCI ? 20_000 : 10_000 },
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
