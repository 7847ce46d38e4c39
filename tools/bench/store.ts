/** What the store costs with 1,000 listings and 5,000 messages held: `npm run bench:store`. */
import { fork } from 'node:child_process';
import { join } from 'node:path';
import { build } from 'esbuild';

const root = join(__dirname, '../..');
const outfile = join(root, 'build/bench/store.js');

build({
  entryPoints: [join(__dirname, 'storeCosts.ts')],
  outfile,
  bundle: true,
  platform: 'node',
  // The browser's bodies of the phone services run in Node.js too.
  alias: { 'react-native': 'react-native-web' },
  resolveExtensions: ['.web.ts', '.web.js', '.ts', '.tsx', '.js', '.json'],
  define: { __DEV__: 'false', 'process.env.NODE_ENV': '"production"' },
  logLevel: 'error',
}).then(() => fork(outfile));
