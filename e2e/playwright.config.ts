import { defineConfig } from '@playwright/test';
import { browserPath } from '../tools/test/browser';

// Journeys count their days from today, which must not end under them: one of these zones has day while it is night
// in the other. The workers take the zone over from here, also those that start after the change.
process.env.JOURNEYS_ZONE ??= new Date().getUTCHours() < 12 ? 'Asia/Dhaka' : 'America/Costa_Rica';
process.env.TZ = process.env.JOURNEYS_ZONE;

export default defineConfig({
  // Stands in the title of each journey.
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
    // Scrollbars show, as they do on Windows and Linux.
    launchOptions: { executablePath: browserPath(), ignoreDefaultArgs: ['--hide-scrollbars'] },
    timezoneId: process.env.TZ,
    screenshot: 'only-on-failure',
    trace: 'retain-on-failure',
  },
});
