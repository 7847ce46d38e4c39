import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

export interface FailureRule {
  /** "GET", "POST" …; any method when left out. */
  method?: string;
  /** The path of an operation, a picture or a page. A "*" stands for any text: "/api/v3/owner/*". */
  path: string;
  /**
   * "refuse" answers with `status` and `body`; "fail" breaks the connection without an answer; "stall" keeps
   * the request waiting until the switch is turned off; "late" carries it out, then answers after `delay` ms.
   */
  effect: 'refuse' | 'fail' | 'stall' | 'late';
  /** Of "refuse" and "fail": the operation is carried out first, and only its answer is replaced or lost. */
  carriesOut?: boolean;
  status?: number;
  body?: unknown;
  delay?: number;
  /** How often it strikes; until turned off when left out. A browser may by itself ask once more for what got no answer. */
  times?: number;
}

interface Switch {
  rule: FailureRule;
  pattern: RegExp;
  left: number;
  off: Promise<void>;
  turnOff: () => void;
}

const patternOf = (path: string) =>
  new RegExp(`^${path.replace(/[.+?^${}()|[\]\\]/g, '\\$&').replaceAll('*', '.*')}$`);

/** Switches that make operations misbehave. The one turned on last goes first. */
export class Failures {
  private switches: Switch[] = [];

  /** Gives back the function that turns the switch off again. */
  turnOn(rule: FailureRule): () => void {
    let release = () => {};
    const off = new Promise<void>((resolve) => {
      release = resolve;
    });
    const entry: Switch = {
      rule,
      pattern: patternOf(rule.path),
      left: rule.times ?? Number.POSITIVE_INFINITY,
      off,
      turnOff: () => {
        this.switches = this.switches.filter((other) => other !== entry);
        release();
      },
    };
    this.switches.unshift(entry);
    return entry.turnOff;
  }

  turnAllOff(): void {
    for (const { turnOff } of this.switches) turnOff();
  }

  strike(method: string, path: string): Switch | undefined {
    const struck = this.switches.find(
      ({ rule, pattern, left }) =>
        left > 0 && (!rule.method || rule.method.toUpperCase() === method) && pattern.test(path),
    );
    if (struck) struck.left -= 1;
    return struck;
  }
}

/** The request alone would leave the connection open once its body was read. */
function hangUp(request: FastifyRequest, reply: FastifyReply) {
  reply.hijack();
  request.raw.socket.destroy();
  return reply;
}

/** Puts the switches in front of everything but the control interface. */
export const applyFailures = (server: FastifyInstance, failures: Failures): void => {
  /** Those that strike once the operation is carried out. */
  const afterwards = new WeakMap<object, Switch>();

  server.addHook('preHandler', async (request, reply) => {
    const { raw, method, url } = request;
    if (url.startsWith('/__sandbox/')) return;
    const struck = failures.strike(method, url.split('?')[0] ?? url);
    if (!struck) return;
    const { effect, status = 400, body = {}, carriesOut } = struck.rule;
    if (effect === 'late' || carriesOut) afterwards.set(raw, struck);
    else if (effect === 'refuse') return reply.code(status).send(body);
    else if (effect === 'fail') return hangUp(request, reply);
    else await struck.off;
  });

  server.addHook('onSend', async (request, reply, payload) => {
    const struck = afterwards.get(request.raw);
    if (!struck) return payload;
    const { effect, status = 400, body = {} } = struck.rule;
    if (effect === 'fail') return hangUp(request, reply);
    if (effect === 'refuse') {
      reply.code(status);
      return typeof body === 'string' ? body : JSON.stringify(body);
    }
    let timer: ReturnType<typeof setTimeout> | undefined;
    const delay = new Promise((resolve) => {
      timer = setTimeout(resolve, struck.rule.delay ?? 2000);
    });
    await Promise.race([delay, struck.off]);
    clearTimeout(timer);
    return payload;
  });
};
