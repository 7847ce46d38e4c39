/** Messages that Metro and React print at every start and page load, and that need no action. */
const NOISE = [
  /Starting project|Starting Metro|Waiting on|Logs for your project/,
  /Networking has been disabled|latest version of React Native DevTools/,
  /Running application "main"|^ ?\{"hydrate": undefined|Development-level warnings|Performance optimizations/,
  /Download the React DevTools/,
];

/** The lines of an output that a developer should see. */
export const withoutNoise = (output: string) =>
  output
    .split('\n')
    .filter((line) => !NOISE.some((noise) => noise.test(line)))
    .join('\n');
