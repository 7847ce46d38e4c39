import { useEffect } from 'react';
import { lazyPlayer } from '../design/animation/lazyPlayer';
import { useAppSelector } from '../hooks/useAppSelector';
import { selectors } from '../selectors/selectors';
import type { RootState } from '../store/types';
import { memberScript } from './navigation/LazyScene';

/** In ms. Lets the first scene's pictures load before the other bundles. */
const PREFETCH_DELAY = 1000;

const hasSession = (state: RootState) => Boolean(selectors.getSession(state).token);

/** Loads bundles before they are needed: a member's scenes in parallel with their first requests, the rest after the start. */
export function LazyScripts() {
  const isMember = useAppSelector(hasSession);
  useEffect(() => {
    if (isMember) memberScript.load();
  }, [isMember]);

  const isStarting = useAppSelector(selectors.app.isStarting);
  useEffect(() => {
    if (isStarting) return;
    const timer = setTimeout(() => {
      memberScript.load();
      lazyPlayer.load();
    }, PREFETCH_DELAY);
    return () => clearTimeout(timer);
  }, [isStarting]);

  return null;
}
