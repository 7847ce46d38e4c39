import type { Clock } from '../marketplace/clock';
import { Marketplace } from '../marketplace/marketplace';
import { Builders } from './builders';
import { defaultWorld, signIns } from './default';

const WORLDS = {
  default: defaultWorld,
  /** The members that tests sign in with, and nothing else. */
  quiet: signIns,
};

export type WorldName = keyof typeof WORLDS;

export const worldNames = Object.keys(WORLDS) as WorldName[];

export const isWorld = (name: string): name is WorldName => Object.hasOwn(WORLDS, name);

export const buildWorld = (name: WorldName, clock: Clock): Marketplace => {
  const marketplace = new Marketplace(clock);
  WORLDS[name](new Builders(marketplace));
  return marketplace;
};
