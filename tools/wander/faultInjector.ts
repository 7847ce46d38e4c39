import type { Random } from '../../artwork/random';
import type { Control } from '../../sandbox/server/control';
import { GENERAL } from '../../sandbox/server/errorReply';
import type { FailureRule } from '../../sandbox/server/failures';

type RandomFailure = Omit<FailureRule, 'path'>;

const FAILURES: readonly RandomFailure[] = [
  { effect: 'refuse', status: 400, body: { [GENERAL]: ['That cannot be done.'] } },
  { effect: 'refuse', status: 400 },
  { effect: 'refuse', status: 403, body: { detail: 'Not for you.' } },
  { effect: 'refuse', status: 404, body: '' },
  { effect: 'refuse', status: 500 },
  { effect: 'refuse', status: 502, body: '<html>Bad Gateway</html>' },
  { effect: 'fail' },
  { effect: 'fail' },
  { effect: 'stall' },
  { effect: 'stall' },
  { effect: 'late', delay: 150 },
  { effect: 'late', delay: 400 },
  { effect: 'late', delay: 1200 },
];
/** Rare, because they log the member out or stop the app at its start. */
const SESSION_FAILURES: readonly RandomFailure[] = [401, 503].map((status) => ({ effect: 'refuse', status }));

/** The app sends few changes, so they fail more often than loads. */
const FAILURE_CHANCES = [
  { methods: ['GET'], chance: 0.07 },
  { methods: ['POST', 'PUT', 'DELETE'], chance: 0.15 },
];
const PATHS = ['/api*', '/locis/*', '/accounts/*'];

/** Makes requests to the sandbox fail, for a few steps at a time. */
export class FaultInjector {
  private activeFailures: { steps: number; name: string; ends: (() => void)[] }[] = [];

  constructor(
    private readonly random: Random,
    private readonly control: Control,
  ) {}

  /** Call it before each step. Returns the names of the failures that are active during the step. */
  startStep(): string {
    for (const active of this.activeFailures) if (--active.steps === 0) for (const end of active.ends) end();
    this.activeFailures = this.activeFailures.filter(({ steps }) => steps > 0);
    for (const { methods, chance } of FAILURE_CHANCES) if (this.random.chance(chance)) this.begin(methods);
    return this.activeFailures.map(({ name }) => name).join(', ');
  }

  private begin(methods: string[]) {
    const { random, control } = this;
    const failure = random.pick(random.chance(0.02) ? SESSION_FAILURES : FAILURES);
    // A broken connection must break every time, because the browser repeats the request. For other failures a limit is useful:
    // a scene is more likely to have a fault if only some of its loads fail.
    const times = failure.effect === 'fail' ? undefined : random.pick([1, 2, undefined]);
    this.activeFailures.push({
      steps: random.pick([1, 2, 3, failure.effect === 'stall' ? 40 : 6]),
      name: `${methods.join('/')} ${failure.status ?? failure.effect}${times ? ` ×${times}` : ''}`,
      ends: methods.flatMap((method) =>
        PATHS.map((path) => control.fail({ ...failure, method, path, times })),
      ),
    });
  }
}
