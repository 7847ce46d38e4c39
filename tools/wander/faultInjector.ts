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
/** These end the session or the start, so they come seldom. */
const SESSION_FAILURES: readonly RandomFailure[] = [401, 503].map((status) => ({ effect: 'refuse', status }));

/** Changes are few, so they are struck more often than loads. */
const SPELLS = [
  { methods: ['GET'], chance: 0.07 },
  { methods: ['POST', 'PUT', 'DELETE'], chance: 0.15 },
];
const PATHS = ['/api*', '/locis/*', '/accounts/*'];

/** Makes the sandbox misbehave in spells of a few steps. */
export class FaultInjector {
  private spells: { steps: number; name: string; ends: (() => void)[] }[] = [];

  constructor(
    private readonly random: Random,
    private readonly control: Control,
  ) {}

  /** Once before each step; tells what goes wrong during it. */
  startStep(): string {
    for (const spell of this.spells) if (--spell.steps === 0) for (const end of spell.ends) end();
    this.spells = this.spells.filter(({ steps }) => steps > 0);
    for (const { methods, chance } of SPELLS) if (this.random.chance(chance)) this.begin(methods);
    return this.spells.map(({ name }) => name).join(', ');
  }

  private begin(methods: string[]) {
    const { random, control } = this;
    const failure = random.pick(random.chance(0.02) ? SESSION_FAILURES : FAILURES);
    // A browser tries a broken connection again, and a scene whose loads fail only in part is the harder case.
    const times = failure.effect === 'fail' ? undefined : random.pick([1, 2, undefined]);
    this.spells.push({
      steps: random.pick([1, 2, 3, failure.effect === 'stall' ? 40 : 6]),
      name: `${methods.join('/')} ${failure.status ?? failure.effect}${times ? ` ×${times}` : ''}`,
      ends: methods.flatMap((method) =>
        PATHS.map((path) => control.fail({ ...failure, method, path, times })),
      ),
    });
  }
}
