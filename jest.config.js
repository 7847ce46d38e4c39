/** `.test.ts` files test logic, with the platform code for browsers. `.test.tsx` files render components as on an iPhone. */
// The developer's own settings must not affect the tests.
process.env.APP_MANIFEST = '{}';
// West of Greenwich and with daylight saving time. In UTC, local midnight would be the same as the server's midnight, and
// tests would miss it if the code mixed them up. Tests count days from today, so midnight must not come during a run. In Los
// Angeles it comes at 7:00 or 8:00 UTC, in New York at 4:00 or 5:00. The walk moves its clock more than an hour and a half ahead,
// so Los Angeles is avoided from 5:00 UTC on.
process.env.TZ = [5, 6, 7].includes(new Date().getUTCHours()) ? 'America/New_York' : 'America/Los_Angeles';

/**
 * Adds to the preset's list of packages that Babel compiles. Jest loads these as ES modules, `react-redux` only in tests that
 * render.
 */
const transformIgnorePatterns = require('jest-expo/jest-preset').transformIgnorePatterns.map((pattern) =>
  pattern.replace('(?!(', '(?!(@noble|@shopify/flash-list|cookie|react-redux|uuid|'),
);

/** `build/` contains a copy of package.json, which Jest would take for a second package with the same name. */
const sharedOptions = { transformIgnorePatterns, modulePathIgnorePatterns: ['<rootDir>/build/'] };

const sharedSetupFiles = ['<rootDir>/tools/jest/selectorChecks.ts', '<rootDir>/tools/jest/smallHeap.ts'];
const nativeModules = '<rootDir>/tools/jest/nativeModules.ts';

module.exports = {
  // On a busy computer, the imports of a test file may take long, and that time counts for its first test.
  testTimeout: 30_000,
  projects: [
    {
      displayName: 'logic',
      preset: 'jest-expo/node',
      ...sharedOptions,
      testMatch: ['<rootDir>/{app,artwork,sandbox,tools}/**/*.test.ts'],
      setupFiles: ['<rootDir>/tools/jest/logic.ts', ...sharedSetupFiles],
    },
    {
      displayName: 'rendering',
      preset: 'jest-expo/ios',
      ...sharedOptions,
      testMatch: ['<rootDir>/app/**/*.test.tsx'],
      setupFiles: [nativeModules, '<rootDir>/tools/jest/rendering.ts', ...sharedSetupFiles],
    },
    ...['ios', 'android'].map((os) => ({
      displayName: `walk on ${os}`,
      preset: `jest-expo/${os}`,
      ...sharedOptions,
      testMatch: ['<rootDir>/tools/walk/*.test.tsx'],
      setupFiles: [nativeModules, '<rootDir>/tools/walk/phone/setup.ts', ...sharedSetupFiles],
    })),
  ],
};
