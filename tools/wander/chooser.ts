import type { Random } from '../../artwork/random';
import { PASSWORD } from '../../sandbox/worlds/builders';
import type { Move, Snapshot, Target } from './types';

const TEXTS = [
  'Lon',
  'Bath',
  'Hello, we would love to look after your home and everybody who lives in it. '.repeat(3),
  'Thank you, that suits us well.',
  'Zoë 🐕 & <b>"co"</b> 100% $& /?#\\',
  '   ',
  '',
];

/** Chooses the moves of one member at random. Prefers targets that weren't pressed yet, and scenes that were seldom open. */
export class Chooser {
  private readonly presses = new Map<string, number>();
  private readonly timesSeen = new Map<string, number>();
  private readonly leadsTo = new Map<string, string>();
  private pressed: { key: string; scene: string } | undefined;

  constructor(
    private readonly random: Random,
    private readonly email: string,
  ) {}

  next(snapshot: Snapshot): Move {
    const { random } = this;
    this.learn(snapshot);
    if (snapshot.isSending && random.chance(0.3)) return { kind: random.pick(['back', 'push']) };
    const roll = random.between(0, 1);
    if (roll < 0.005) return { kind: 'push' };
    if (roll < 0.03) return { kind: 'back' };
    if (roll < 0.08) return { kind: 'scroll', at: random.between(0, 1), by: random.between(-0.5, 1) };
    if (roll < 0.11) return { kind: 'swipe', at: random.between(0, 1), by: random.pick([-1, -1, 1]) };
    if (!snapshot.targets.length) return roll < 0.5 ? { kind: 'back' } : { kind: 'scroll', at: 0, by: 1 };

    const target = this.pickTarget(snapshot);
    const { kind, name } = snapshot.targets[target];
    if (kind === 'field') return { kind: 'type', target, text: this.textFor(name), submits: roll > 0.8 };
    return { kind: 'press', target, againAfter: roll > 0.8 ? random.pick([20, 60, 120, 200]) : undefined };
  }

  private learn({ scene }: Snapshot) {
    count(this.timesSeen, scene);
    if (this.pressed && this.pressed.scene !== scene) this.leadsTo.set(this.pressed.key, scene);
    this.pressed = undefined;
  }

  private pickTarget(snapshot: Snapshot): number {
    // Targets that look alike, such as the cards of a list, weigh less each. Otherwise a long list would get most presses.
    const alike = new Map<string, number>();
    for (const { shape } of snapshot.targets) count(alike, shape);
    const timesHere = this.timesSeen.get(snapshot.scene) ?? 1;
    const weights = snapshot.targets.map((target) => {
      const key = keyOf(snapshot, target);
      const presses = this.presses.get(key) ?? 0;
      const timesThere = this.timesSeen.get(this.leadsTo.get(key) ?? '') ?? timesHere;
      const novelty = Math.min(4, Math.max(0.25, timesHere / timesThere));
      const weight = (presses ? novelty / (1 + presses) : 3) / (alike.get(target.shape) ?? 1) ** 0.7;
      return target.kind === 'field' ? weight * 2 : weight;
    });
    let left = this.random.between(0, 1) * weights.reduce((sum, weight) => sum + weight);
    let position = 0;
    while (position < weights.length - 1 && left >= weights[position]) left -= weights[position++];

    this.pressed = { key: keyOf(snapshot, snapshot.targets[position]), scene: snapshot.scene };
    count(this.presses, this.pressed.key);
    return position;
  }

  private textFor(field: string): string {
    const { random } = this;
    if (random.chance(0.15)) return random.pick(TEXTS);
    if (/e-?mail/i.test(field)) return random.pick([this.email, this.email, 'new.friend@example.com']);
    return /password/i.test(field) ? PASSWORD : random.pick(TEXTS.slice(0, 5));
  }
}

const count = (counts: Map<string, number>, key: string) => counts.set(key, (counts.get(key) ?? 0) + 1);

/** Identifies a target. Numbers in its name don't count, and a tab is the same in every scene. */
const keyOf = ({ scene, isDialog }: Snapshot, { kind, name }: Target) =>
  `${kind === 'tab' ? '' : scene} ${isDialog} ${name.replace(/\d+/g, '')}`;
