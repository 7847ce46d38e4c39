import { defineConfig } from '@playwright/test';
import { browserPath } from '../tools/test/browser';

// Journeys count their days from today, which must not end under them: one of these zones has day while it is night
// in the other. The browser takes the zone over from here, and so do the workers, also those that start after the change.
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
    launchOptions: { executablePath: browserPath() },
    screenshot: 'only-on-failure',
    trace: 'retain-on-failure',
  },
});
