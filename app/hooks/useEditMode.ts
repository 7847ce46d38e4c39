import { useCallback, useEffect, useState } from 'react';
import { actions } from '../actions/actions';
import { addRemoveListItem } from '../model/lists';
import { useAppDispatch } from './useAppDispatch';
import { useIsFocused } from './useIsFocused';

const showTabs = (visible: boolean) => actions.app.toggleBottomNavigation({ data: { visible } });

/** The ids that are selected while editing. Where the scene `hasTabs`, they give way to the edit bar. */
export function useEditMode<Id = string>(hasTabs: boolean) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [selected, select] = useState<readonly Id[] | null>(null);
  const isEditing = selected !== null;

  // Also on the way back from a scene that a pressed notification has opened.
  useEffect(() => {
    if (hasTabs && isEditing && isFocused) dispatch(showTabs(false));
  }, [dispatch, hasTabs, isEditing, isFocused]);

  const toggle = useCallback((id: Id) => select((ids) => ids && addRemoveListItem(ids, id)), []);

  function end() {
    select(null);
    if (hasTabs) dispatch(showTabs(true));
  }

  return { isEditing, selected, select, toggle, begin: () => select([]), end };
}
