import type { Random } from '../../artwork/random';
import type { Phone } from './phone';
import type { Time } from './time';

interface Given {
  phone: Phone;
  time: Time;
  random: Random;
  /** The marketplace rejects the member's token until the app has renewed it. */
  expireSession(): void;
  /** Changes when the membership ends, as a payment on another device does. The phone isn't notified. */
  setMembershipEnd(daysFromToday: number): void;
}

const SECOND = 1000;

/** Events on a phone that don't come from a member's step in the app. In the trail each name follows "Ada's phone". */
export const EVENTS = {
  'moves the app to the background': ({ phone }) => phone.moveToBackground(),
  'brings the app to the foreground': ({ phone }) => phone.moveToForeground(),
  async 'ends the app and starts it again'({ phone, time }) {
    phone.moveToBackground();
    await time.advance(10);
    phone.start();
  },
  'has a notification pressed': ({ phone }) => phone.pressLockScreenPush(),
  'has a session that runs out': ({ expireSession }) => expireSession(),
  'has a member whose plan ends': ({ setMembershipEnd }) => setMembershipEnd(-1),
  'has a member who pays elsewhere': ({ setMembershipEnd }) => setMembershipEnd(365),
  'is offline for a while'({ phone, time, random }) {
    phone.setNetwork(false);
    time.schedule(random.between(1, 60) * SECOND, () => phone.setNetwork(true));
  },
} satisfies Record<string, (given: Given) => unknown>;

export type EventName = keyof typeof EVENTS;
