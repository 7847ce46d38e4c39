import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useSend } from '../../../hooks/useSend';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { ActionModal } from '../../../widgets/ActionModal';
import { savedSearchLimit } from './rules';
import { SaveSavedSearchFiltersPopup } from './SaveSavedSearchFiltersPopup';

/** Loads only the list, which is enough to know whether another search may be saved. */
export const loadSavedSearchesOnly = () =>
  actions.app.search.loadSavedSearchFilters({ forceReload: true, isInitialCall: true });

/**
 * Saves the member's own search. The `saveButton` asks for its name. If the plan allows no more searches, it says so and
 * offers to `showSavedSearches`. The scene renders the button and the `dialogs`.
 */
export function useSaveSearch(showSavedSearches: () => void, testID?: string) {
  const limit = savedSearchLimit(useAppSelector(selectors.getAccountCurrentMembershipPlan).tier);
  const isFull = useAppSelector((state) => selectors.getSavedSearchFilters(state).length >= limit.max);
  const [shown, show] = useState<'name' | 'limit' | null>(null);
  const close = () => show(null);

  // The `key` of the popup. It changes after each success, so that a popup with an empty name field is mounted. A name that
  // could not be saved is still there the next time.
  const [savedCount, setSavedCount] = useState(0);
  const { onPress: send, isLoading } = useSend(
    (name: string) => actions.app.search.createListingsSavedSearch({ data: { name } }),
    { onSuccess: () => setSavedCount(savedCount + 1) },
  );

  function save(name: string) {
    close();
    send(name);
  }

  function makeRoom() {
    close();
    showSavedSearches();
  }

  const dialogs = (
    <>
      <ActionModal
        buttonProps={{ primaryColor: true }}
        buttonText={texts.modal.savedSearchLimit.button}
        onClose={close}
        onSuccess={makeRoom}
        text={limit.message}
        title={limit.title}
        visible={shown === 'limit'}
      />
      <SaveSavedSearchFiltersPopup
        key={savedCount}
        onCancel={close}
        onConfirmation={save}
        testID={testID}
        visible={shown === 'name'}
      />
    </>
  );
  return { saveButton: { onPress: () => show(isFull ? 'limit' : 'name'), isLoading }, dialogs };
}
