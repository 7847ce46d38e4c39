import { useState } from 'react';
import type { ApiAction } from '../../actions/actionTypes';
import { useAppSelector } from '../../hooks/useAppSelector';
import { isOnTop } from '../../hooks/useIsFocused';
import { useLoad } from '../../hooks/useProgress';
import { useRoute } from '../../hooks/useRoute';

/**
 * Loads the record of a page, and tells whether the loader stands in its place: until the load has succeeded. A scene
 * above may load the same record again; the page stays as it is meanwhile, and so keeps the place to which it was read.
 */
export function useIsLoading(load: ApiAction) {
  const { key } = useRoute();
  const { hasSucceeded } = useLoad(load);
  const [wasShown, setShown] = useState(false);
  if (hasSucceeded && !wasShown) setShown(true);
  return useAppSelector((state) => !hasSucceeded && (!wasShown || isOnTop(state, key)));
}
