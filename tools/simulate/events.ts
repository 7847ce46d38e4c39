import type { Random } from '../../artwork/random';
import type { Phone } from './phone';
import type { Time } from './time';

interface Given {
  phone: Phone;
  time: Time;
  random: Random;
  /** The marketplace renews the member's tokens before it answers anything else. */
  expireSession(): void;
  /** On the site or another device, so that the phone has to ask. */
  payUntil(daysFromToday: number): void;
}

const SECOND = 1000;

/** What happens to a phone beside what its member does in the app. */
export const EVENTS = {
  'is put aside': ({ phone }) => phone.moveToBackground(),
  'is taken up again': ({ phone }) => phone.moveToForeground(),
  async 'ends the app and starts it again'({ phone, time }) {
    phone.moveToBackground();
    await time.advance(10);
    phone.start();
  },
  'gets a notice pressed': ({ phone }) => phone.pressLockScreenPush(),
  'has a session that runs out': ({ expireSession }) => expireSession(),
  'has a member whose plan ends': ({ payUntil }) => payUntil(-1),
  'has a member who pays elsewhere': ({ payUntil }) => payUntil(365),
  'is in a tunnel for a while'({ phone, time, random }) {
    phone.setNetwork(false);
    time.schedule(random.between(1, 60) * SECOND, () => phone.setNetwork(true));
  },
} satisfies Record<string, (given: Given) => unknown>;

export type EventName = keyof typeof EVENTS;
