import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { useMountedLoads } from '../../../hooks/useLoad';
import { useMembership } from '../../../hooks/useMembership';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { getDashboardState } from './dashboardState';
import { getDashboardLoads, includingConfirmedSits } from './loads';

/** Loads the home screen when it opens, and again when its data is out of date. */
export function useDashboardLoads() {
  const store = useStore<RootState>();
  const { isOwner, isSitter } = useMembership();
  const load = useEffectEvent(() => {
    const state = store.getState();
    const { loadState, content, listingId } = getDashboardState(state);
    const hasContent =
      loadState === 'ready' || content === 'inactive' || (content === 'prompt' && listingId !== undefined);
    for (const load of getDashboardLoads(state)) {
      // A reload of what is on the screen shows no error, because the member hasn't asked for it.
      const isQuiet = hasContent && selectors.app.hasSucceededBefore(state, load);
      store.dispatch(isQuiet ? { ...load, shadowUpdate: true, suppressError: true } : load);
    }
  });
  // A new membership may add a side whose lists haven't been loaded yet.
  useEffect(() => {
    if (isOwner || isSitter) load();
  }, [isOwner, isSitter]);

  useMountedLoads((isWanted = () => true) =>
    getDashboardLoads(store.getState()).filter(includingConfirmedSits(isWanted)),
  );
}
