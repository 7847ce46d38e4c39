import type { Random } from '../../artwork/drawing/svg';
import { PASSWORD } from '../../sandbox/worlds/builders';
import type { Control, Move, Sight } from './types';

const TEXTS = [
  'Lon',
  'Bath',
  'Hello, we would love to look after your home and everybody who lives in it. '.repeat(3),
  'Thank you, that suits us well.',
  'Zoë 🐕 & <b>"co"</b> 100% $& /?#\\',
  '   ',
  '',
];

/** Chooses the moves of one member, and leans to what is new: controls not yet pressed, scenes seldom seen. */
export class Chooser {
  private readonly presses = new Map<string, number>();
  private readonly visits = new Map<string, number>();
  private readonly leadsTo = new Map<string, string>();
  private pressed: { key: string; scene: string } | undefined;

  constructor(
    private readonly random: Random,
    private readonly email: string,
  ) {}

  next(sight: Sight): Move {
    const { random } = this;
    this.learn(sight);
    if (sight.isSending && random.chance(0.3)) return { kind: random.pick(['back', 'push']) };
    const roll = random.between(0, 1);
    if (roll < 0.005) return { kind: 'push' };
    if (roll < 0.03) return { kind: 'back' };
    if (roll < 0.08) return { kind: 'scroll', at: random.between(0, 1), by: random.between(-0.5, 1) };
    if (roll < 0.11) return { kind: 'swipe', at: random.between(0, 1), by: random.pick([-1, -1, 1]) };
    if (!sight.controls.length) return roll < 0.5 ? { kind: 'back' } : { kind: 'scroll', at: 0, by: 1 };

    const control = this.draw(sight);
    const { kind, name } = sight.controls[control];
    if (kind === 'field') return { kind: 'type', control, text: this.textFor(name), submits: roll > 0.8 };
    return { kind: 'press', control, againAfter: roll > 0.8 ? random.pick([20, 60, 120, 200]) : undefined };
  }

  private learn({ scene }: Sight) {
    count(this.visits, scene);
    if (this.pressed && this.pressed.scene !== scene) this.leadsTo.set(this.pressed.key, scene);
    this.pressed = undefined;
  }

  private draw(sight: Sight): number {
    const alike = new Map<string, number>();
    for (const { shape } of sight.controls) count(alike, shape);
    const here = this.visits.get(sight.scene) ?? 1;
    const weights = sight.controls.map((control) => {
      const key = keyOf(sight, control);
      const presses = this.presses.get(key) ?? 0;
      const there = this.visits.get(this.leadsTo.get(key) ?? '') ?? here;
      const lure = Math.min(4, Math.max(0.25, here / there));
      const weight = (presses ? lure / (1 + presses) : 3) / (alike.get(control.shape) ?? 1) ** 0.7;
      return control.kind === 'field' ? weight * 2 : weight;
    });
    let left = this.random.between(0, 1) * weights.reduce((sum, weight) => sum + weight);
    let position = 0;
    while (position < weights.length - 1 && left >= weights[position]) left -= weights[position++];

    this.pressed = { key: keyOf(sight, sight.controls[position]), scene: sight.scene };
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

/** Days and numbers don't make a control a new one, and a tab is the same under every scene. */
const keyOf = ({ scene, isDialog }: Sight, { kind, name }: Control) =>
  `${kind === 'tab' ? '' : scene} ${isDialog} ${name.replace(/\d+/g, '')}`;
