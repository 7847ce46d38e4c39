import { randomFrom } from '../../artwork/random';
import type { Time } from './time';
import type { PhoneReply, PhoneRequest } from './types';

/** In ms, each way. */
const LATENCY = 50;
const WEB_PAGE = '<!doctype html><title>Bad gateway</title><h1>502 Bad gateway</h1>';

interface Effect {
  /** The request never reaches the marketplace. */
  isRequestLost?: true;
  /** Replaces the server's reply. Null means that no reply arrives. */
  replacedReply?: null | { status: number; data: string };
  /** The phone gets no network error, and waits until the timeout. */
  isUnnoticed?: true;
  /** In ms, on top of the latency. */
  requestDelay?: number;
  replyDelay?: number;
  /** The first reply is lost, and the phone's HTTP client repeats the request without the app's knowledge. */
  isSentTwice?: true;
}

/** The faults that can happen to a request. `plan.ts` chooses some of them by parts of their names. */
export const EFFECTS = {
  'is lost on its way': { isRequestLost: true, replacedReply: null },
  'is lost on its way, without a network error': {
    isRequestLost: true,
    replacedReply: null,
    isUnnoticed: true,
  },
  'arrives, but its reply is lost': { replacedReply: null },
  'arrives, but its reply is lost, without a network error': { replacedReply: null, isUnnoticed: true },
  'arrives late': { requestDelay: 4000 },
  'arrives after the timeout': { requestDelay: 20_000 },
  'gets its reply late': { replyDelay: 4000 },
  'gets a 500': { isRequestLost: true, replacedReply: { status: 500, data: '{}' } },
  'arrives, but gets a 500': { replacedReply: { status: 500, data: '{}' } },
  'gets a 502 with a web page': {
    isRequestLost: true,
    replacedReply: { status: 502, data: WEB_PAGE },
  },
  'arrives, but gets a 502 with a web page': { replacedReply: { status: 502, data: WEB_PAGE } },
  'gets a 401': { isRequestLost: true, replacedReply: { status: 401, data: '{}' } },
  'is sent twice by the phone itself': { isSentTwice: true },
  'arrives a minute after the timeout': { requestDelay: 75_000 },
} satisfies Record<string, Effect>;

export type EffectName = keyof typeof EFFECTS;

/** Retries and delays that Android's HTTP client adds to changes, unless the code in `androidCode.ts` prevents them. */
export const CLIENT_RETRIES: readonly EffectName[] = [
  'is sent twice by the phone itself',
  'arrives a minute after the timeout',
];

export const REQUEST_KINDS = ['change', 'load', 'request'] as const;
/** A text or photo of a conversation. */
const IS_MESSAGE = /^POST .*\/conversations\/\d+\/$/;

export interface FaultRule {
  effect: EffectName;
  appliesTo: (typeof REQUEST_KINDS)[number] | 'message';
  /** How many requests it affects at most. At the end of the run all rules end. */
  times: number;
  /** Affects only this share of the requests. `seed` is for the random choice. */
  chance?: { share: number; seed: number };
}

/** A request, and what has happened to it on the network. */
export interface LoggedRequest {
  at: number;
  phoneName: string;
  request: PhoneRequest;
  /** The server's status, even if the phone got another one or no reply. Absent if the request never arrived. */
  status?: number;
  effect?: EffectName;
}

export type Serve = (request: PhoneRequest) => Promise<{ status: number; data: string }>;

/** The network connection of one phone, with the faults that `faultRules` plans. */
export class Connection {
  isOnline = true;
  faultRules: FaultRule[] = [];
  /** The number of requests so far, by method and URL. */
  private readonly requestCounts = new Map<string, number>();

  constructor(
    private readonly phoneName: string,
    private readonly time: Time,
    private readonly serve: Serve,
    private readonly note: (entry: LoggedRequest) => void,
  ) {}

  private pickEffect({ method, url }: PhoneRequest) {
    const request = `${method} ${url}`;
    const kinds = ['request', method === 'GET' ? 'load' : 'change', IS_MESSAGE.test(request) && 'message'];
    const count = (this.requestCounts.get(request) ?? 0) + 1;
    this.requestCounts.set(request, count);
    // Each request has its own random seed. So the same fault hits it in a shortened run, which lacks earlier requests.
    const isAffected = ({ chance }: FaultRule) =>
      !chance || randomFrom(`${chance.seed} ${request} ${count}`).chance(chance.share);
    const faultRule = this.faultRules.find(
      (one) => one.times > 0 && kinds.includes(one.appliesTo) && isAffected(one),
    );
    if (faultRule) faultRule.times -= 1;
    return faultRule?.effect;
  }

  send = (request: PhoneRequest): Promise<PhoneReply> =>
    new Promise((resolve) => {
      const entry: LoggedRequest = { at: this.time.now, phoneName: this.phoneName, request };
      if (!this.isOnline) {
        this.note(entry);
        this.time.schedule(1, () => resolve(null));
        return;
      }
      entry.effect = this.pickEffect(request);
      this.note(entry);
      const {
        isRequestLost,
        replacedReply,
        isUnnoticed,
        requestDelay = 0,
        replyDelay = 0,
        isSentTwice,
      }: Effect = entry.effect ? EFFECTS[entry.effect] : {};
      const { timeout } = request;
      if (timeout) this.time.schedule(timeout, () => resolve(null));
      this.time.schedule(LATENCY + requestDelay, async () => {
        let reply: PhoneReply = null;
        if (isSentTwice) await this.serve(request);
        if (!isRequestLost) {
          reply = await this.serve(request);
          entry.status = reply.status;
        }
        if (replacedReply !== undefined) reply = replacedReply;
        if (!isUnnoticed)
          this.time.schedule(LATENCY + replyDelay, () => resolve(this.isOnline ? reply : null));
      });
    });
}
