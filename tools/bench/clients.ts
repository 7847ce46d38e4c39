import { execFileSync, execSync } from 'node:child_process';
import {
  cpSync,
  existsSync,
  mkdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { version as expoVersion } from 'expo/package.json';
import { ROOT } from './runBench';

/** Expo's template for new apps, in the version of our SDK. The benchmarks compare our app with it. */
const STARTER = 'expo-template-default';
const [SDK] = expoVersion.split('.');
export const STARTER_TEXT = 'Welcome to';

function exportTo(project: string, output: string, platform = 'web'): string {
  const cli = join(project, 'node_modules/expo/bin/cli');
  execFileSync(process.execPath, [cli, 'export', '--platform', platform, '--output-dir', output], {
    cwd: project,
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  return output;
}

/** Installs the template as a package, so that npm installs its dependencies too. Then copies its files into the project. */
function installStarter(project: string) {
  mkdirSync(project, { recursive: true });
  writeFileSync(join(project, 'package.json'), JSON.stringify({ dependencies: { [STARTER]: SDK } }));
  execSync('npm install --ignore-scripts --no-fund --no-audit --loglevel=error', {
    cwd: project,
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  cpSync(join(project, 'node_modules', STARTER), project, { recursive: true });

  // The template pre-renders its HTML at build time. Turn that off, so that both apps render in the browser.
  const settings = JSON.parse(readFileSync(join(project, 'app.json'), 'utf8'));
  settings.expo.web.output = 'single';
  writeFileSync(join(project, 'app.json'), JSON.stringify(settings));
}

/** Builds the template once for each SDK. Removes its project, because Metro and Jest would search the packages in it. */
export function buildStarter(): string {
  const output = join(ROOT, 'build/bench', `starter-${SDK}`);
  if (existsSync(output)) return output;
  const project = `${output}-project`;
  const remove = () => rmSync(project, { recursive: true, force: true });
  remove();
  try {
    console.log(`Fetching ${STARTER}@${SDK} …`);
    installStarter(project);
    renameSync(exportTo(project, join(project, 'web')), output);
  } finally {
    remove();
  }
  return output;
}

/** Builds our app's bundle for Android. Returns the size of its bytecode. */
export function androidBytecode(): number {
  const output = exportTo(ROOT, join(ROOT, 'build/bench/android'), 'android');
  const { fileMetadata } = JSON.parse(readFileSync(join(output, 'metadata.json'), 'utf8'));
  return statSync(join(output, fileMetadata.android.bundle)).size;
}
