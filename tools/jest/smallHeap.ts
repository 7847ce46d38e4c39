import { setFlagsFromString } from 'node:v8';
import { runInThisContext } from 'node:vm';

/**
 * Makes the heap grow slowly, so that Node.js collects garbage earlier. Every test file leaves a whole app as garbage, and
 * a worker would otherwise grow past 700 MB. It then takes longer to exit than the half second after which Jest warns that
 * it "has failed to exit gracefully". On an overloaded computer the warning may still come without an open handle.
 */
setFlagsFromString('--heap-growing-percent=20');

/**
 * Node.js spends half of its exit on tearing down the heap, which `process.exit` skips. The `exit` event comes only when no
 * handle is open, so Jest still reports those that a test leaves. `runInThisContext` reaches the worker's real `process`,
 * because a test has only a copy.
 */
runInThisContext(`
  if (process.send && !process.endsAtOnce) {
    process.endsAtOnce = true;
    process.once('exit', (code) => process.exit(code));
  }
`);
