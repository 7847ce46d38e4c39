/** What the store costs with 1,000 listings and 5,000 messages held: `npm run bench:store`. */
import { load } from '../simulate/bundle';

load('tools/bench/storeCosts.ts');
