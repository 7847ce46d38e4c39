/*
 * Builds a marketplace filled by one of several named recipes. buildWorld creates an empty
 * marketplace, lets the recipe add records through the builders, and finishes the care texts last.
 * The type, the list of names and the check all come from WORLDS, so a new recipe needs an entry
 * there and nothing more.
 */
import type { Clock } from '../marketplace/clock';
import { Marketplace } from '../marketplace/marketplace';
import type { Dialect } from '../server/dialect';
import { Builders } from './builders';
import { community } from './community';
import { crowd } from './crowd';
import { createHomesOfOneKind, curiousHomes, curiousSitters } from './curiosities';
import { everydayLife } from './everydayLife';
import { createMainMembers, createOtherSignIns } from './signIns';
import {
  applicationsInEveryState,
  changingPlans,
  combinedStory,
  goneMembers,
  ownerStory,
  sitterStory,
} from './stories';

const WORLDS = {
  default(make: Builders) {
    // The stories below take these members and the community's, so both must exist first.
    const members = createMainMembers(make);
    createOtherSignIns(make);
    const everybody = community(make);
    ownerStory(make, members, everybody);
    sitterStory(make, members, everybody);
    applicationsInEveryState(make, members);
    combinedStory(make, members, everybody);
    goneMembers(make, members);
    curiousHomes(make);
    curiousSitters(make);
    const ofOneKind = createHomesOfOneKind(make);
    changingPlans(make);
    everydayLife(make, [...everybody.homes, ...ofOneKind]);
  },

  /** One active member of each kind, without sits or conversations. Tests add the records that they need. */
  quiet(make: Builders) {
    createMainMembers(make);
  },

  /** Has so many homes and sitters that search results have several pages. */
  crowded(make: Builders) {
    WORLDS.default(make);
    crowd(make);
  },
};

export type WorldName = keyof typeof WORLDS;

export const worldNames = Object.keys(WORLDS) as WorldName[];

/**
 * hasOwn accepts the recipes alone; with `in`, inherited names such as "toString" would pass too.
 */
export const isWorld = (name: string): name is WorldName => Object.hasOwn(WORLDS, name);

export const buildWorld = (name: WorldName, clock: Clock, dialect?: Dialect): Marketplace => {
  const marketplace = new Marketplace(clock, dialect);
  const make = new Builders(marketplace);
  WORLDS[name](make);
  // Runs after the recipe, when its records are there.
  make.rewriteCareTexts();
  return marketplace;
};
