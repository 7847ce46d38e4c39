import { useCallback, useEffect, useState } from 'react';
import { actions } from '../actions/actions';
import { addRemoveListItem } from '../model/lists';
import { useAppDispatch } from './useAppDispatch';
import { useBackPress } from './useBackPress';
import { useIsFocused } from './useIsFocused';

const showTabs = (visible: boolean) => actions.app.toggleBottomNavigation({ data: { visible } });

/**
 * For a list that the member can edit, such as the inbox. `selected` has the ids of the selected rows, and is `null` while the
 * list isn't being edited. The back button ends the editing instead of closing the scene. If the scene `hasTabs`, the tabs are
 * hidden during editing, to make room for the edit bar.
 */
export function useEditMode<Id = string>(hasTabs: boolean) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [selected, select] = useState<readonly Id[] | null>(null);
  const isEditing = selected !== null;

  // Depends on `isFocused`, because the tabs may be visible again after a scene that a pressed notification has opened.
  useEffect(() => {
    if (hasTabs && isEditing && isFocused) dispatch(showTabs(false));
  }, [dispatch, hasTabs, isEditing, isFocused]);

  const toggle = useCallback((id: Id) => select((ids) => ids && addRemoveListItem(ids, id)), []);

  function end() {
    select(null);
    if (hasTabs) dispatch(showTabs(true));
  }
  useBackPress(end, isEditing);

  return { isEditing, selected, select, toggle, begin: () => select([]), end };
}
