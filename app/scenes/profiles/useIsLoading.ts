import { useState } from 'react';
import type { ApiAction } from '../../actions/actionTypes';
import { useAppSelector } from '../../hooks/useAppSelector';
import { isOnTop } from '../../hooks/useIsFocused';
import { useRecordLoad } from '../../hooks/useProgress';
import { useRoute } from '../../hooks/useRoute';

/**
 * Loads the record of a page, and tells whether the loader stands in its place: see `useRecordLoad`. A scene
 * above may load the same record again; the page stays as it is meanwhile, and so keeps the place to which it was read.
 */
export function useIsLoading(load: ApiAction, isHeld?: boolean) {
  const { key } = useRoute();
  const { isLoading, hasFailed } = useRecordLoad(load, isHeld);
  const [wasShown, setShown] = useState(false);
  if (!isLoading && !wasShown) setShown(true);
  return { isLoading: useAppSelector((state) => isLoading && (!wasShown || isOnTop(state, key))), hasFailed };
}
