/** `npm run bench:store`: the cost of the store with 1,000 listings and 5,000 messages in it. */
import { requireBundled } from '../simulate/bundle';

requireBundled('tools/bench/storeCosts.ts');
