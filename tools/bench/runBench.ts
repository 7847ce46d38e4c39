import { resolve } from 'node:path';
import { type Browser, chromium } from '@playwright/test';
import { type Sandbox, type SandboxOptions, startSandbox } from '../../sandbox/start';
import { stop } from '../start/settings';
import { browserPath } from '../test/browser';
import { appClient, buildIfOutdated } from '../test/clients';

export const ROOT = resolve(__dirname, '../..');

export type BenchTools = {
  browser: Browser;
  /** Starts a sandbox that serves our client, or the one in `options`. */
  serve(options?: SandboxOptions): Promise<Sandbox>;
};

async function withBenchTools(bench: (tools: BenchTools) => Promise<void>, args?: string[]) {
  const client = await buildIfOutdated(appClient);
  const browser = await chromium.launch({ executablePath: browserPath(), args });
  const sandboxes: Sandbox[] = [];
  async function serve(options?: SandboxOptions) {
    const sandbox = await startSandbox({ client, ...options });
    sandboxes.push(sandbox);
    return sandbox;
  }
  try {
    await bench({ browser, serve });
  } finally {
    await browser.close();
    await Promise.all(sandboxes.map((sandbox) => sandbox.close()));
  }
}

/** Runs a benchmark with a browser and sandboxes, and closes them afterwards. An error ends the process with its message. */
export const runBench = (bench: (tools: BenchTools) => Promise<void>, browserArgs?: string[]) =>
  withBenchTools(bench, browserArgs).catch((error: Error) => stop(error.message));
