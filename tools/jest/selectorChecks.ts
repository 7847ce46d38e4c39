import { setGlobalDevModeChecks } from 'reselect';

/** A selector that makes something new on every call draws its scene again on every action: here it fails its test. */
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
