import { Border } from '../../design/Border';
import { Screen } from '../../design/Screen';
import { Spacer } from '../../design/Spacer';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useEditMode } from '../../hooks/useEditMode';
import { useScene } from '../../hooks/useScene';
import type { Id } from '../../model/records/common';
import { texts } from '../../texts/texts';
import { NavigationHeaderView, TEXT_BUTTON } from '../../widgets/NavigationHeader';
import { loadSavedSearches, SavedSearches } from './saved/SavedSearches';
import { useFirstLoad } from './useFirstLoad';

const Separator = () => (
  <Spacer horizontal={2 * Size.Padding.Big}>
    <Border lightestGrey />
  </Spacer>
);

/** The saved searches of a member who is only a sitter. Combined members find theirs on a tab of `Search`. */
export function SavedSearch() {
  const testID = useScene('SavedSearch');
  const dispatch = useAppDispatch();
  useFirstLoad(() => dispatch(loadSavedSearches()));
  const editing = useEditMode<Id>(false);

  return (
    <Screen testID={testID()}>
      <SavedSearches editing={editing} ItemSeparatorComponent={Separator} shownIn="scene">
        <NavigationHeaderView
          grey
          borderOpacity={1}
          rightAction={editing.isEditing ? editing.end : editing.begin}
          rightButtonProps={TEXT_BUTTON}
          rightText={texts.button.edit}
          title={texts.title.yourSavedSearches}
        />
      </SavedSearches>
    </Screen>
  );
}
