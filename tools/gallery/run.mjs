import { spawn } from 'node:child_process';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import { prepare } from '../start/prepare.mjs';

prepare();

/** The gallery is a small Expo project of its own, so that none of it reaches the app's bundles. */
const expo = createRequire(import.meta.url).resolve('expo/bin/cli');
const child = spawn(process.execPath, [expo, ...process.argv.slice(2)], {
  cwd: fileURLToPath(new URL('.', import.meta.url)),
  env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...process.env },
  stdio: 'inherit',
});
child.on('exit', (code) => process.exit(code ?? 1));
