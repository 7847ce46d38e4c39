import { spawn } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { buildSettingFormats } from '../../app/platform/buildSettings/keys';

type Counts = { passed: number; failed: number };

export type Step = {
  name: string;
  /** The path of a script in `node_modules`, and its arguments. */
  script: string[];
  env?: Record<string, string>;
  prepare?: () => void;
  /** The JSON file to which the step writes its counts. Without one the whole step counts as one test. */
  report?: { file: string; read: (report: never) => Counts };
};

export type Result = Counts & { name: string; seconds: number; output: string };

function countsOf({ report }: Step, succeeded: boolean): Counts {
  const single = { passed: succeeded ? 1 : 0, failed: succeeded ? 0 : 1 };
  if (!report || !existsSync(report.file)) return single;
  const counts = report.read(JSON.parse(readFileSync(report.file, 'utf8')) as never);
  // If the step fails without a failed test, something else is wrong, such as a file that doesn't load.
  return succeeded || counts.failed > 0 ? counts : { ...counts, failed: 1 };
}

/** Clears the developer's own settings, which could change results, or send a test's requests to a real marketplace. */
const withoutSettings = Object.fromEntries(Object.keys(buildSettingFormats).map((name) => [name, '']));

const children = new Set<number>();

/** SIGHUP comes when the terminal is closed. */
const SIGNALS = ['SIGINT', 'SIGTERM', 'SIGHUP'] as const;

/** Ends the steps with all processes that they have started. */
function endAll(): never {
  for (const pid of children) {
    try {
      process.kill(process.platform === 'win32' ? pid : -pid);
    } catch {
      // The step has just ended by itself.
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

/** Cuts long lines, because the output of a failed bundle can contain a whole script in one line. */
export const readable = (output: string) =>
  output
    .split('\n')
    .map((line) => (line.length > 500 ? `${line.slice(0, 500)} …` : line))
    .slice(-200)
    .join('\n');
