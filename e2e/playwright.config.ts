import { defineConfig } from '@playwright/test';
import { browserPath } from '../tools/test/browser';

// Journeys count days from today, so midnight must not come during a run. One of these time zones always has day. The
// variable keeps the choice for workers that start later.
process.env.JOURNEYS_ZONE ??= new Date().getUTCHours() < 12 ? 'Asia/Dhaka' : 'America/Costa_Rica';
process.env.TZ = process.env.JOURNEYS_ZONE;

export default defineConfig({
  // Shows in the title of each journey.
  name: process.env.TZ,
  testDir: '.',
  outputDir: '../build/journeys',
  fullyParallel: true,
  workers: '50%',
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: 'list',
  use: {
    browserName: 'chromium',
    // Shows scrollbars, as browsers do on Windows and Linux.
    launchOptions: { executablePath: browserPath(), ignoreDefaultArgs: ['--hide-scrollbars'] },
    timezoneId: process.env.TZ,
    screenshot: 'only-on-failure',
    trace: 'retain-on-failure',
  },
});
