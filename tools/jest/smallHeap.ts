import { setFlagsFromString } from 'node:v8';

/**
 * Every test file leaves a whole app as garbage. Left to itself a worker grows past 700 MB, and handing that back
 * takes longer than the half second after which Jest says that it "has failed to exit gracefully".
 */
setFlagsFromString('--heap-growing-percent=20');
