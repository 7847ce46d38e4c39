import { setGlobalDevModeChecks } from 'reselect';

/** A selector that returns a new object on every call would re-render its scene on every action. Here it fails the test. */
setGlobalDevModeChecks({
  inputStabilityCheck: 'always',
  identityFunctionCheck: 'always',
  cacheSizeCheck: 'always',
});

const { warn } = console;
console.warn = (...message: unknown[]) => {
  if (/^(An input selector|The result function|A function memoized)/.test(String(message[0]))) {
    throw new Error(String(message[0]));
  }
  warn(...message);
};
