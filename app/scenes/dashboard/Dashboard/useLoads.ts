import { useCallback, useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { useStore } from 'react-redux';
import { AppConfig } from '../../../config/AppConfig';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useMembership } from '../../../hooks/useMembership';
import { useReturnFromSite } from '../../../hooks/useReturnFromSite';
import { secondsBetween, today } from '../../../model/dates';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { getLoadedLists, getLoads } from './loads';

const isLongAgo = (date: number | undefined) =>
  secondsBetween(date, Date.now()) > AppConfig.offlineContentRefreshTimeThreshold;

/**
 * Loads the home screen when it opens, and again on a new day, or when the network or the member returns after a while,
 * or the member from the site. Gives what "Try again" does.
 */
export function useLoads(day: number) {
  const store = useStore<RootState>();
  const isConnected = useAppSelector(selectors.app.isConnected);
  const { isOwner, isSitter } = useMembership();
  const offlineSince = useRef<number>(undefined);
  const loadedOn = useRef(day);

  const loadData = useCallback(
    (shadowUpdate: boolean) => {
      for (const load of getLoads(store.getState(), shadowUpdate)) store.dispatch(load);
    },
    [store],
  );

  // A new membership may bring a side whose lists nobody has asked for yet.
  useEffect(() => {
    if (isOwner || isSitter) loadData(false);
  }, [isOwner, isSitter, loadData]);

  useEffect(() => {
    if (!isConnected) {
      offlineSince.current ??= Date.now();
      return;
    }
    const since = offlineSince.current;
    // The server says which sits are going on, to come or over.
    const isNewDay = loadedOn.current !== day;
    offlineSince.current = undefined;
    loadedOn.current = day;

    const isBack = since !== undefined;
    if (isBack && !Object.values(getLoadedLists(store.getState())).includes(true)) loadData(false);
    else if (isLongAgo(since) || isNewDay) loadData(true);
  }, [day, isConnected, loadData, store]);

  // Pushes don't reach an app that is away either.
  useEffect(() => {
    let leftAt: number | undefined;
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background') leftAt = Date.now();
      if (state !== 'active') return;
      const isSameDay = loadedOn.current === today().getTime();
      if (isLongAgo(leftAt) && isSameDay) loadData(true);
      leftAt = undefined;
    });
    return () => subscription.remove();
  }, [loadData]);

  useReturnFromSite(() => getLoads(store.getState(), true));

  return { retry: () => loadData(false) };
}
