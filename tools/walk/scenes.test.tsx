import { Platform } from 'react-native';
import type { SceneName } from '../../app/model/navigation/scenes';
import { dialectNames } from '../../sandbox/server/dialect';
import { appOnThePhone } from './app';
import type { AnyVisit } from './visit';
import { allVisits } from './visits/all';

const app = appOnThePhone();

/** One visit in so many also meets the marketplace in another of its dialects, on each phone another visit. */
const RARITY = 16;
/** By hand each visit does: "terse", or "all" for every dialect. */
const { DIALECT } = process.env;

function dialectsFor(visit: number) {
  if (DIALECT) return dialectNames.filter((dialect) => DIALECT === 'all' || DIALECT === dialect);
  const turn = visit / RARITY + (Platform.OS === 'ios' ? 0 : 0.5);
  return Number.isInteger(turn) ? [dialectNames[turn % dialectNames.length]] : [];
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
          app.visitWithFailingLoads(scene as SceneName, plan));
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
    for (const dialect of dialectsFor(visited)) {
      test(`${name}, by a ${dialect} marketplace`, () => app.compare(scene, plan, dialect));
    }
    // Each phone makes every other visit without a line, too: one alone would take longest of all.
    const isInLift = family !== 'shell' && visited % 2 === (Platform.OS === 'ios' ? 0 : 1);
    test(name, async () => void (await (isInLift ? app.visitOffline : app.visit)(scene, plan, family)));
  }
}
