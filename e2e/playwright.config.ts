import { defineConfig } from '@playwright/test';
import { browserPath } from '../tools/test/browser';

export default defineConfig({
  testDir: '.',
  outputDir: '../build/journeys',
  fullyParallel: true,
  workers: '50%',
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: process.env.PLAYWRIGHT_JSON_OUTPUT_NAME ? [['list'], ['json']] : 'list',
  use: {
    browserName: 'chromium',
    launchOptions: { executablePath: browserPath() },
    screenshot: 'only-on-failure',
    trace: 'retain-on-failure',
  },
});
