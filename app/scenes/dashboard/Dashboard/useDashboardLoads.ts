import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { useMountedLoads } from '../../../hooks/useLoad';
import { useMembership } from '../../../hooks/useMembership';
import type { RootState } from '../../../store/types';
import { getDashboardLoads, includingConfirmedSits } from './loads';

/** Loads the home screen when it opens, and again when its data is out of date. */
export function useDashboardLoads() {
  const store = useStore<RootState>();
  const { isOwner, isSitter } = useMembership();
  const load = useEffectEvent(() => {
    for (const load of getDashboardLoads(store.getState())) store.dispatch(load);
  });
  // A new membership may add a side whose lists haven't been loaded yet.
  useEffect(() => {
    if (isOwner || isSitter) load();
  }, [isOwner, isSitter]);

  useMountedLoads((isWanted = () => true) =>
    getDashboardLoads(store.getState()).filter(includingConfirmedSits(isWanted)),
  );
}
