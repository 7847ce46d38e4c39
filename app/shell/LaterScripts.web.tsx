import { useEffect } from 'react';
import { animationKit } from '../design/animation/laterKit';
import { useAppSelector } from '../hooks/useAppSelector';
import { selectors } from '../selectors/selectors';
import type { RootState } from '../store/types';
import { memberScript } from './navigation/LaterScene';

/** The first scene's pictures have the line to themselves for so long. */
const QUIET_AFTER = 1000;

const hasSession = (state: RootState) => Boolean(selectors.getSession(state).token);

/** Fetches scripts before they are needed: a member's scenes beside their first requests, the rest after the start. */
export function LaterScripts() {
  const isMember = useAppSelector(hasSession);
  useEffect(() => {
    if (isMember) memberScript.load();
  }, [isMember]);

  const isStarting = useAppSelector(selectors.app.isStarting);
  useEffect(() => {
    if (isStarting) return;
    const timer = setTimeout(() => {
      memberScript.load();
      animationKit.load();
    }, QUIET_AFTER);
    return () => clearTimeout(timer);
  }, [isStarting]);

  return null;
}
