import { setFlagsFromString } from 'node:v8';
import { runInThisContext } from 'node:vm';

/**
 * Every test file leaves a whole app as garbage. Left to itself a worker grows past 700 MB, and handing that back
 * takes longer than the half second after which Jest says that it "has failed to exit gracefully". On an overloaded
 * computer it may still say so of a worker that has nothing open.
 */
setFlagsFromString('--heap-growing-percent=20');

/**
 * Half of that time Node.js spends taking the heap apart, which `exit` skips. The event comes only when nothing is
 * left to wait for, so a handle that a test leaves open is still reported. A test's own `process` is a copy.
 */
runInThisContext(`
  if (process.send && !process.endsAtOnce) {
    process.endsAtOnce = true;
    process.once('exit', (code) => process.exit(code));
  }
`);
