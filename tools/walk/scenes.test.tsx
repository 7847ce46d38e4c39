import { Platform } from 'react-native';
import type { SceneName } from '../../app/model/navigation/scenes';
import { dialectNames } from '../../sandbox/server/dialect';
import { appOnThePhone } from './app';
import type { AnyVisit } from './visit';
import { allVisits } from './visits/all';

const app = appOnThePhone();

/** One visit in so many is repeated with another dialect. iOS and Android repeat different visits. */
const RARITY = 16;
/** Repeats every visit with this dialect, such as "terse", or with each dialect for "all". */
const { DIALECT } = process.env;

function dialectsFor(visit: number) {
  if (DIALECT) return dialectNames.filter((dialect) => DIALECT === 'all' || DIALECT === dialect);
  // Visits with a whole position are repeated. Android adds a half, so that it repeats other visits than iOS.
  const position = visit / RARITY + (Platform.OS === 'ios' ? 0 : 0.5);
  return Number.isInteger(position) ? [dialectNames[position % dialectNames.length]] : [];
}

let visited = 0;
for (const [family, scenes] of Object.entries(allVisits)) {
  // Runs on iOS only, because failed loads look the same on Android. Not for the shell, whose loaders wait for the start, a
  // web page or an image. Comes before the other visits, because these dismiss hints that show only once.
  if (Platform.OS === 'ios' && family !== 'shell') {
    for (const [scene, plans] of Object.entries<AnyVisit[]>(scenes)) {
      // The home screen is different for each kind of member.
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
    // Comes before the normal visit, because that dismisses hints that show only once.
    for (const dialect of dialectsFor(visited)) {
      test(`${name}, in the dialect ${dialect}`, () => app.visitInDialect(scene, plan, dialect));
    }
    // Each phone repeats every other visit offline, and returns to the others after an absence. All of them on one phone would
    // take too long.
    const isOffline = family !== 'shell' && visited % 2 === (Platform.OS === 'ios' ? 0 : 1);
    test(
      name,
      async () => void (await (isOffline ? app.visitOffline : app.visitWithReturn)(scene, plan, family)),
    );
  }
}
