import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';

const isCI = Boolean(process.env.CI);

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  fullyParallel: true,
  // Each has a browser and station services of its own, which keep more than one core busy.
  workers: Math.max(2, Math.round(availableParallelism() * 0.6)),
  // A busy machine must not decide whether a change lands; the report names what needed two tries.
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
        // A host name like any other, which leads to this machine.
        '--host-resolver-rules=MAP radio.test 127.0.0.1',
      ],
    },
  },
});
