import { randomFrom } from '../../artwork/random';
import type { Time } from './time';
import type { Answered, Asked } from './types';

/** In ms, each way. */
const WAY = 50;
const WEB_PAGE = '<!doctype html><title>Bad gateway</title><h1>502 Bad gateway</h1>';

interface Effect {
  /** Where the request ends without having done anything. */
  isLost?: true;
  /** In place of the server's own answer: one that isn't there, or another. */
  answers?: null | { status: number; data: string };
  /** Nobody tells the phone, which waits until it gives up. */
  isSilent?: true;
  /** How much longer the request, or its answer, is on its way, in ms. */
  slowThere?: number;
  slowBack?: number;
  /** The first answer gets lost, and the phone's HTTP client asks again without a word to the app. */
  isRepeated?: true;
}

/** What can become of a request. */
export const EFFECTS = {
  'is lost on its way': { isLost: true, answers: null },
  'is lost on its way, which the phone learns late': { isLost: true, answers: null, isSilent: true },
  'arrives, but its answer is lost': { answers: null },
  'arrives, but its answer is lost, which the phone learns late': { answers: null, isSilent: true },
  'arrives late': { slowThere: 4000 },
  'arrives when the phone has given up': { slowThere: 20_000 },
  'is answered late': { slowBack: 4000 },
  'is answered with 500': { isLost: true, answers: { status: 500, data: '{}' } },
  'arrives, but is answered with 500': { answers: { status: 500, data: '{}' } },
  'is answered with 502 and a web page': { isLost: true, answers: { status: 502, data: WEB_PAGE } },
  'arrives, but is answered with 502 and a web page': { answers: { status: 502, data: WEB_PAGE } },
  'is answered with 401': { isLost: true, answers: { status: 401, data: '{}' } },
  'is sent twice by the phone itself': { isRepeated: true },
  'arrives a minute after the phone has given up': { slowThere: 75_000 },
} satisfies Record<string, Effect>;

export type EffectName = keyof typeof EFFECTS;

/** What Android's HTTP client does to changes where the lines of `androidCode.ts` don't keep it from that. */
export const UNHINDERED: readonly EffectName[] = [
  'is sent twice by the phone itself',
  'arrives a minute after the phone has given up',
];

export const STRUCK = ['change', 'load', 'request'] as const;
/** A text or photo of a conversation. */
const IS_MESSAGE = /^POST .*\/conversations\/\d+\/$/;

export interface Trouble {
  effect: EffectName;
  strikes: (typeof STRUCK)[number] | 'message';
  /** How many requests it strikes; the end of the run ends it as well. */
  times: number;
  /** It strikes only this share of them, which these dice choose. */
  chance?: { share: number; dice: number };
}

/** One request, as the line saw it. */
export interface Entry {
  at: number;
  phoneName: string;
  asked: Asked;
  /** What the server said, whatever the phone heard; absent when nothing arrived. */
  status?: number;
  effect?: EffectName;
}

export type Serve = (asked: Asked) => Promise<{ status: number; data: string }>;

/** Takes one phone's requests to the marketplace, and the answers back, as well as it can at the time. */
export class Line {
  isThere = true;
  troubles: Trouble[] = [];
  /** How often each thing was asked. */
  private readonly asked = new Map<string, number>();

  constructor(
    private readonly phoneName: string,
    private readonly time: Time,
    private readonly serve: Serve,
    private readonly note: (entry: Entry) => void,
  ) {}

  private strike({ method, url }: Asked) {
    const request = `${method} ${url}`;
    const kinds = ['request', method === 'GET' ? 'load' : 'change', IS_MESSAGE.test(request) && 'message'];
    const count = (this.asked.get(request) ?? 0) + 1;
    this.asked.set(request, count);
    // Thrown for each request alone: it meets the same luck in a run that lacks what came before.
    const isStruck = ({ chance }: Trouble) =>
      !chance || randomFrom(`${chance.dice} ${request} ${count}`).chance(chance.share);
    const trouble = this.troubles.find(
      (one) => one.times > 0 && kinds.includes(one.strikes) && isStruck(one),
    );
    if (trouble) trouble.times -= 1;
    return trouble?.effect;
  }

  ask = (asked: Asked): Promise<Answered> =>
    new Promise((hear) => {
      const entry: Entry = { at: this.time.now, phoneName: this.phoneName, asked };
      if (!this.isThere) {
        this.note(entry);
        this.time.plan(1, () => hear(null));
        return;
      }
      entry.effect = this.strike(asked);
      this.note(entry);
      const {
        isLost,
        answers,
        isSilent,
        slowThere = 0,
        slowBack = 0,
        isRepeated,
      }: Effect = entry.effect ? EFFECTS[entry.effect] : {};
      const { timeout } = asked;
      if (timeout) this.time.plan(timeout, () => hear(null));
      this.time.plan(WAY + slowThere, async () => {
        let answer: Answered = null;
        if (isRepeated) await this.serve(asked);
        if (!isLost) {
          answer = await this.serve(asked);
          entry.status = answer.status;
        }
        if (answers !== undefined) answer = answers;
        if (!isSilent) this.time.plan(WAY + slowBack, () => hear(this.isThere ? answer : null));
      });
    });
}
