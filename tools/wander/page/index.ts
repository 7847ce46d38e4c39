import { getActiveFlowRoot } from '../../../app/model/navigation/navigationState';
import type { Move, Snapshot } from '../types';
import { make, stayInApp } from './moves';
import { all, describe, findTargets, isShown, textOf, topDialog, topLayer } from './screen';
import { nextFrame, pause, skip, takeOverTime } from './time';
import { events, getWatchedStore, isSending, openRequests, watchRequests } from './watch';

/** Runs in the page and starts before the app. So each move, with the snapshot after it, takes only one call to the browser. */

/** In ms, the time from one move to the next. Longer than a transition, and than the guard against double presses. */
const MOVE_TIME = 600;
/** In ms, how long a move waits for the replies to its own requests. */
const REPLY_TIMEOUT = 60;

let targets: HTMLElement[] = [];

/** Saves time: the page has a layout, but isn't painted. */
function skipPainting() {
  const style = new CSSStyleSheet();
  style.replaceSync('body { opacity: 0 } * { animation-duration: 1ms !important }');
  document.adoptedStyleSheets = [style];
}

async function waitForReplies(older: ReadonlySet<object>) {
  await nextFrame();
  const until = performance.now() + REPLY_TIMEOUT;
  const isAwaited = () => [...openRequests].some((request) => !older.has(request));
  while (isAwaited() && performance.now() < until) await pause(5);
  do {
    skip(MOVE_TIME);
    await nextFrame();
    await pause(0);
  } while (document.querySelector('[data-testid=PressShield]'));
}

async function step(move: Move): Promise<Snapshot> {
  let store = getWatchedStore();
  for (; !store; store = getWatchedStore()) await pause(20);
  const older = new Set(openRequests);
  await make(move, targets);
  await waitForReplies(older);

  const { routeName: flow, routes } = getActiveFlowRoot(store.getState().navigation).flowScene;
  const { routeName: scene, key } = routes[routes.length - 1];
  const layer = topLayer();
  targets = findTargets();
  return {
    flow,
    scene,
    key,
    depth: routes.length,
    isDialog: Boolean(topDialog()),
    text: textOf(layer),
    hasPicture: all(layer, 'img, svg, canvas, iframe').some(isShown),
    hasLoader: all(layer, '[role=progressbar]:not([aria-valuenow])').some(isShown),
    hasOpenRequests: openRequests.size > 0,
    isSending: isSending(),
    targets: targets.map(describe),
    events: events.splice(0),
  };
}

// Not in the iframe of a web page inside the app.
if (self === top) {
  takeOverTime();
  skipPainting();
  stayInApp();
  watchRequests();
  globalThis.wander = step;
}
