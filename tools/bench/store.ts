/** What the store costs with 1,000 listings and 5,000 messages held: `npm run bench:store`. */
import { requireBundled } from '../simulate/bundle';

requireBundled('tools/bench/storeCosts.ts');
