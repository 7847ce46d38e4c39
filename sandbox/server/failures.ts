import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

export interface FailureRule {
  /** "GET", "POST" …; by default any method. */
  method?: string;
  /** The path of an operation, a picture or a page. A "*" stands for any text: "/api/v3/owner/*". */
  path: string;
  /**
   * "refuse" replies with `status` and `body`. "fail" breaks the connection without a reply. "stall" lets the request wait
   * until the failure is turned off. "late" carries it out, and replies after `delay` ms.
   */
  effect: 'refuse' | 'fail' | 'stall' | 'late';
  /** For "refuse" and "fail": the operation is carried out first, and only its reply is replaced or lost. */
  carriesOut?: boolean;
  status?: number;
  body?: unknown;
  delay?: number;
  /**
   * The number of requests that fail. By default all do, until the failure is turned off. Each attempt counts, and a browser
   * may repeat a request that got no reply.
   */
  times?: number;
}

interface ActiveFailure {
  rule: FailureRule;
  pattern: RegExp;
  left: number;
  off: Promise<void>;
  turnOff: () => void;
}

const patternOf = (path: string) =>
  new RegExp(`^${path.replace(/[.+?^${}()|[\]\\]/g, '\\$&').replaceAll('*', '.*')}$`);

/** The active failures. If several match a request, the latest one applies. */
export class Failures {
  private active: ActiveFailure[] = [];

  /** Returns a function that turns the failure off. */
  turnOn(rule: FailureRule): () => void {
    let release = () => {};
    const off = new Promise<void>((resolve) => {
      release = resolve;
    });
    const entry: ActiveFailure = {
      rule,
      pattern: patternOf(rule.path),
      left: rule.times ?? Number.POSITIVE_INFINITY,
      off,
      turnOff: () => {
        this.active = this.active.filter((other) => other !== entry);
        release();
      },
    };
    this.active.unshift(entry);
    return entry.turnOff;
  }

  turnAllOff(): void {
    for (const { turnOff } of this.active) turnOff();
  }

  /** Returns the failure that applies to a request, and counts the request. */
  takeFor(method: string, path: string): ActiveFailure | undefined {
    const failure = this.active.find(
      ({ rule, pattern, left }) =>
        left > 0 && (!rule.method || rule.method.toUpperCase() === method) && pattern.test(path),
    );
    if (failure) failure.left -= 1;
    return failure;
  }
}

/** Destroys the socket, because destroying the request leaves the connection open after its body was read. */
function hangUp(request: FastifyRequest, reply: FastifyReply) {
  reply.hijack();
  request.raw.socket.destroy();
  return reply;
}

/** Applies the failures to all requests but those to the control interface. */
export const applyFailures = (server: FastifyInstance, failures: Failures): void => {
  /** Failures that apply after the operation was carried out. */
  const afterwards = new WeakMap<object, ActiveFailure>();

  server.addHook('preHandler', async (request, reply) => {
    const { raw, method, url } = request;
    if (url.startsWith('/__sandbox/')) return;
    const failure = failures.takeFor(method, url.split('?')[0] ?? url);
    if (!failure) return;
    const { effect, status = 400, body = {}, carriesOut } = failure.rule;
    if (effect === 'late' || carriesOut) afterwards.set(raw, failure);
    else if (effect === 'refuse') return reply.code(status).send(body);
    else if (effect === 'fail') return hangUp(request, reply);
    else await failure.off;
  });

  server.addHook('onSend', async (request, reply, payload) => {
    const failure = afterwards.get(request.raw);
    if (!failure) return payload;
    const { effect, status = 400, body = {} } = failure.rule;
    if (effect === 'fail') return hangUp(request, reply);
    if (effect === 'refuse') {
      reply.code(status);
      return typeof body === 'string' ? body : JSON.stringify(body);
    }
    let timer: ReturnType<typeof setTimeout> | undefined;
    const delay = new Promise((resolve) => {
      timer = setTimeout(resolve, failure.rule.delay ?? 2000);
    });
    await Promise.race([delay, failure.off]);
    clearTimeout(timer);
    return payload;
  });
};
