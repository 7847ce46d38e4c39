import { randomFrom } from '../../artwork/random';
import type { Time } from './time';
import type { PhoneReply, PhoneRequest } from './types';

/** In ms, each way. */
const LATENCY = 50;
const WEB_PAGE = '<!doctype html><title>Bad gateway</title><h1>502 Bad gateway</h1>';

interface Effect {
  /** Where the request ends without having done anything. */
  isRequestLost?: true;
  /** In place of the server's own answer: one that isn't there, or another. */
  replacedReply?: null | { status: number; data: string };
  /** Nobody tells the phone, which waits until it gives up. */
  isUnnoticed?: true;
  /** How much longer the request, or its answer, is on its way, in ms. */
  requestDelay?: number;
  replyDelay?: number;
  /** The first answer gets lost, and the phone's HTTP client asks again without a word to the app. */
  isSentTwice?: true;
}

/** What can become of a request. */
export const EFFECTS = {
  'is lost on its way': { isRequestLost: true, replacedReply: null },
  'is lost on its way, which the phone learns late': {
    isRequestLost: true,
    replacedReply: null,
    isUnnoticed: true,
  },
  'arrives, but its answer is lost': { replacedReply: null },
  'arrives, but its answer is lost, which the phone learns late': { replacedReply: null, isUnnoticed: true },
  'arrives late': { requestDelay: 4000 },
  'arrives when the phone has given up': { requestDelay: 20_000 },
  'is answered late': { replyDelay: 4000 },
  'is answered with 500': { isRequestLost: true, replacedReply: { status: 500, data: '{}' } },
  'arrives, but is answered with 500': { replacedReply: { status: 500, data: '{}' } },
  'is answered with 502 and a web page': {
    isRequestLost: true,
    replacedReply: { status: 502, data: WEB_PAGE },
  },
  'arrives, but is answered with 502 and a web page': { replacedReply: { status: 502, data: WEB_PAGE } },
  'is answered with 401': { isRequestLost: true, replacedReply: { status: 401, data: '{}' } },
  'is sent twice by the phone itself': { isSentTwice: true },
  'arrives a minute after the phone has given up': { requestDelay: 75_000 },
} satisfies Record<string, Effect>;

export type EffectName = keyof typeof EFFECTS;

/** What Android's HTTP client does to changes where the lines of `androidCode.ts` don't keep it from that. */
export const CLIENT_RETRIES: readonly EffectName[] = [
  'is sent twice by the phone itself',
  'arrives a minute after the phone has given up',
];

export const REQUEST_KINDS = ['change', 'load', 'request'] as const;
/** A text or photo of a conversation. */
const IS_MESSAGE = /^POST .*\/conversations\/\d+\/$/;

export interface FaultRule {
  effect: EffectName;
  appliesTo: (typeof REQUEST_KINDS)[number] | 'message';
  /** How many requests it strikes; the end of the run ends it as well. */
  times: number;
  /** It strikes only this share of them, which these dice choose. */
  chance?: { share: number; dice: number };
}

/** One request, as the line saw it. */
export interface LoggedRequest {
  at: number;
  phoneName: string;
  request: PhoneRequest;
  /** What the server said, whatever the phone heard; absent when nothing arrived. */
  status?: number;
  effect?: EffectName;
}

export type Serve = (request: PhoneRequest) => Promise<{ status: number; data: string }>;

/** Takes one phone's requests to the marketplace, and the answers back, as well as it can at the time. */
export class Connection {
  isOnline = true;
  faultRules: FaultRule[] = [];
  /** How often each thing was asked. */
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
    // Thrown for each request alone: it meets the same luck in a run that lacks what came before.
    const isAffected = ({ chance }: FaultRule) =>
      !chance || randomFrom(`${chance.dice} ${request} ${count}`).chance(chance.share);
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
