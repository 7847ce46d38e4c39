import { Platform } from 'react-native';
import type { SceneName } from '../../app/model/navigation/scenes';
import { mannerNames } from '../../sandbox/server/manner';
import { appOnThePhone } from './app';
import type { AnyVisit } from './visit';
import { allVisits } from './visits/all';

const app = appOnThePhone();

/** One visit in so many also meets the marketplace in another of its manners, on each phone another visit. */
const RARITY = 16;
/** By hand each visit does: "terse", or "all" for every manner. */
const { MANNER } = process.env;

function mannersFor(visit: number) {
  if (MANNER) return mannerNames.filter((manner) => MANNER === 'all' || MANNER === manner);
  const turn = visit / RARITY + (Platform.OS === 'ios' ? 0 : 0.5);
  return Number.isInteger(turn) ? [mannerNames[turn % mannerNames.length]] : [];
}

let visited = 0;
for (const [family, scenes] of Object.entries(allVisits)) {
  // Failures are the same on both phones. The shell's loaders wait for the start, a web page or a picture. What the other
  // visits have dismissed for good is still to be seen.
  if (Platform.OS === 'ios' && family !== 'shell') {
    for (const [scene, plans] of Object.entries<AnyVisit[]>(scenes)) {
      // The home screen is another for each member.
      for (const plan of scene === 'Dashboard' ? plans : plans.slice(0, 1)) {
        test(`${family}/${scene} as ${plan.as} while loads fail`, () =>
          app.visitInVain(scene as SceneName, plan));
      }
    }
  }

  const visits = Object.entries<AnyVisit[]>(scenes)
    .flatMap(([scene, plans]) => plans.map((plan) => ({ scene: scene as SceneName, plan })))
    .sort((a, b) => a.plan.as.localeCompare(b.plan.as));

  for (const { scene, plan } of visits) {
    const name = [`${family}/${scene} as ${plan.as}`, plan.variant].filter(Boolean).join(', ');
    visited += 1;
    // Ahead of the visit that dismisses for good what is told once.
    for (const manner of mannersFor(visited)) {
      test(`${name}, by a ${manner} marketplace`, () => app.compare(scene, plan, manner));
    }
    // Each phone makes every other visit without a line, too: one alone would take longest of all.
    const isInLift = family !== 'shell' && visited % 2 === (Platform.OS === 'ios' ? 0 : 1);
    test(name, async () => void (await (isInLift ? app.visitInLift : app.visit)(scene, plan, family)));
  }
}
