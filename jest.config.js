/** `.test.ts` holds logic and runs as the browser client does; `.test.tsx` draws and runs as a phone does. */
// The developer's own settings must not decide a test.
process.env.APP_MANIFEST = '{}';
// West of Greenwich and with summer time: in UTC a day's local midnight can't be told from the server's.
process.env.TZ = 'America/Los_Angeles';

/** Published as modules only, which the preset's list of such packages doesn't know. */
const transformIgnorePatterns = require('jest-expo/jest-preset').transformIgnorePatterns.map((pattern) =>
  pattern.replace('(?!(', '(?!(@noble|@shopify/flash-list|cookie|react-redux|'),
);

/** `build/` holds a copy of package.json, which Jest would take for a second project of this name. */
const sharedOptions = { transformIgnorePatterns, modulePathIgnorePatterns: ['<rootDir>/build/'] };

const sharedSetupFiles = ['<rootDir>/tools/jest/selectorChecks.ts', '<rootDir>/tools/jest/smallHeap.ts'];
const nativeModules = '<rootDir>/tools/jest/nativeModules.ts';

module.exports = {
  // On a busy computer the first test of a file waits long for what it imports.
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
      displayName: 'drawing',
      preset: 'jest-expo/ios',
      ...sharedOptions,
      testMatch: ['<rootDir>/app/**/*.test.tsx'],
      setupFiles: [nativeModules, '<rootDir>/tools/jest/drawing.ts', ...sharedSetupFiles],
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
