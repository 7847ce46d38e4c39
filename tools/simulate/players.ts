import { fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import type { Job, Report } from './worker';

const PLAYERS = Math.max(1, Math.floor(availableParallelism() / 2));
/** Each run creates several apps and discards them, so the garbage collector needs a large young generation. */
const HEAP_FLAGS = ['--max-semi-space-size=64', '--single-threaded-gc'];

/** Plays all jobs in parallel processes. `onReport` may return more jobs, which then come next. */
export async function playAll(jobs: readonly Job[], onReport: (report: Report) => Job[] | undefined) {
  const waiting = [...jobs];
  const work = () =>
    new Promise<void>((resolve, reject) => {
      const player = fork(join(__dirname, 'worker.ts'), { execArgv: ['--import', 'tsx', ...HEAP_FLAGS] });
      const next = () => {
        const job = waiting.shift();
        if (job) player.send(job);
        else player.disconnect();
      };
      player.on('message', (report: Report) => {
        waiting.unshift(...(onReport(report) ?? []));
        next();
      });
      player.on('exit', (code) => (code ? reject(new Error('A worker process has crashed.')) : resolve()));
      next();
    });
  await Promise.all(Array.from({ length: Math.min(PLAYERS, jobs.length) }, work));
}

/** Creates a job for each seed, from `first` on. */
export const createJobs = (first: number, runs: number): Job[] =>
  Array.from({ length: runs }, (_, at) => ({ seed: first + at }));
