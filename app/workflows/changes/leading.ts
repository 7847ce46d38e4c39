import { select, take } from 'typed-redux-saga';
import { BACK, NAVIGATE, PUSH, RESET } from '../../actions/app/navigation';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';

/**
 * Asked before an answer opens, closes or replaces a page: whether the page that sent the change is on show. While
 * another covers it this waits for the member to return, and then lets them see what has become of it. Nobody is led
 * anywhere once the page is gone, unless it has left a `firstPage` that asks for the same. A change that no page has
 * sent may always lead.
 */
export function* mayLead({ sentFrom }: { sentFrom?: string }, firstPage?: string) {
  while (sentFrom) {
    const { routes } = getActiveFlowRoot(yield* select(selectors.app.getNavigation)).flowScene;
    const page = [sentFrom, firstPage].find((key) => routes.some((route) => route.key === key));
    if (!page) return false;
    if (routes.at(-1)?.key === page) return true;
    yield* take([BACK, NAVIGATE, PUSH, RESET]);
  }
  return true;
}
