import { spawn } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { buildSettingFormats } from '../../app/platform/buildSettings/keys';

type Counts = { passed: number; failed: number };

export type Step = {
  name: string;
  /** A script below node_modules with its arguments. */
  script: string[];
  env?: Record<string, string>;
  prepare?: () => void;
  /** Where the step leaves its counts as JSON; without one the whole step counts as one test. */
  report?: { file: string; read: (report: never) => Counts };
};

export type Result = Counts & { name: string; seconds: number; output: string };

function countsOf({ report }: Step, succeeded: boolean): Counts {
  const single = { passed: succeeded ? 1 : 0, failed: succeeded ? 0 : 1 };
  if (!report || !existsSync(report.file)) return single;
  const counts = report.read(JSON.parse(readFileSync(report.file, 'utf8')) as never);
  // Something beside the tests went wrong, such as a file that does not load.
  return succeeded || counts.failed > 0 ? counts : { ...counts, failed: 1 };
}

/** The developer's own settings must not decide a test, nor lead one to their marketplace. */
const withoutSettings = Object.fromEntries(Object.keys(buildSettingFormats).map((name) => [name, '']));

const children = new Set<number>();

/** The last one tells that the terminal was closed. */
const SIGNALS = ['SIGINT', 'SIGTERM', 'SIGHUP'] as const;

/** Also ends what the steps have started themselves. */
function endAll(): never {
  for (const pid of children) {
    try {
      process.kill(process.platform === 'win32' ? pid : -pid);
    } catch {
      // It has just ended by itself.
    }
  }
  process.exit(130);
}

export function run(step: Step): Promise<Result> {
  const { name, script, env, prepare, report } = step;
  const started = Date.now();
  if (report) rmSync(report.file, { force: true });
  prepare?.();
  return new Promise((resolve) => {
    const [file = '', ...args] = script;
    const child = spawn(process.execPath, [`node_modules/${file}`, ...args], {
      env: {
        ...process.env,
        ...withoutSettings,
        CI: '1',
        EXPO_NO_TELEMETRY: '1',
        EXPO_OFFLINE: '1',
        ...env,
      },
      stdio: ['ignore', 'pipe', 'pipe'],
      detached: process.platform !== 'win32',
    });
    if (child.pid) children.add(child.pid);
    for (const signal of SIGNALS) process.on(signal, endAll);
    let output = '';
    const keep = (text: Buffer) => {
      output += text;
    };
    child.stdout.on('data', keep);
    child.stderr.on('data', keep);
    child.on('close', (code) => {
      if (child.pid) children.delete(child.pid);
      for (const signal of SIGNALS) process.off(signal, endAll);
      const seconds = (Date.now() - started) / 1000;
      resolve({ name, seconds, output, ...countsOf(step, code === 0) });
    });
  });
}

/** The output of a failed bundle can hold a whole script in one line. */
export const readable = (output: string) =>
  output
    .split('\n')
    .map((line) => (line.length > 500 ? `${line.slice(0, 500)} …` : line))
    .slice(-200)
    .join('\n');
