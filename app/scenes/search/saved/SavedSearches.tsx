import { actions } from '../../../actions/actions';
import { Size } from '../../../design/tokens';
import { useAnimatedLayout } from '../../../hooks/useAnimatedLayout';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useConfirmation } from '../../../hooks/useConfirmation';
import type { useEditMode } from '../../../hooks/useEditMode';
import { useMountedLoads } from '../../../hooks/useLoad';
import { useLoadState } from '../../../hooks/useProgress';
import { useQueuedSend } from '../../../hooks/useSend';
import { idsOf } from '../../../model/lists';
import { locationName } from '../../../model/places';
import type { Id } from '../../../model/records/common';
import { filtersToOpen, type SavedSearchFilter } from '../../../model/search/savedSearches';
import { LISTINGS_RECOMMENDATION } from '../../../model/search/searchTypes';
import { isReadyOrEmpty } from '../../../selectors/app/progress';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { DestructiveChoice } from '../../../widgets/DestructiveChoice';
import {
  type FlatListWithHeaderProps,
  FlatListWithHeaderView,
} from '../../../widgets/FlatListWithHeaderView/FlatListWithHeaderView';
import { NoData } from '../../../widgets/NoData';
import { FOOTER_SIZE } from '../results/sections';
import { EditBar } from './EditBar';
import { type SavedSearchesPlace, SavedSearchRow } from './SavedSearchRow';
import { loadSavedSearchesOnly } from './useSaveSearch';

const { app, api } = actions;

/** Loads the saved searches, with the place and the count of new results of each. */
export const loadSavedSearches = () => app.search.loadSavedSearchFilters({ forceReload: true });

export type EditMode = ReturnType<typeof useEditMode<Id>>;

type Props = Pick<
  FlatListWithHeaderProps<SavedSearchFilter>,
  'children' | 'headerMaxSize' | 'ItemSeparatorComponent'
> & {
  shownIn: SavedSearchesPlace;
  editing: EditMode;
};

/** The member's saved searches: a press opens one, a long press deletes it, and edit mode deletes several. */
export function SavedSearches({ shownIn, editing, ...looks }: Props) {
  const dispatch = useAppDispatch();
  const savedSearches = useAppSelector(selectors.getSavedSearchFilters);
  const send = useQueuedSend();
  const remove = (id: Id) => send(api.search.deleteListingsSavedSearch({ data: { id } }));
  const deleting = useConfirmation(remove);
  const { selected } = editing;
  const rows = shownIn === 'scene' ? savedSearches.filter(({ filters }) => filters) : savedSearches;
  const load = api.search.loadListingsSavedSearch();
  const loadState = useLoadState(load, rows);
  useAnimatedLayout(loadState);
  useMountedLoads((isWanted) => {
    // After an absence the list is enough, because counting the new results takes a search for each row.
    if (!isWanted) return isReadyOrEmpty(loadState) ? [loadSavedSearchesOnly()] : [];
    return isWanted(load) ? [loadSavedSearches()] : [];
  });

  function open({ id, name, filters, place }: SavedSearchFilter, hasNewResults: boolean) {
    const searchType = LISTINGS_RECOMMENDATION.savedSearch;
    if (hasNewResults) dispatch(app.settings.setNewResultsForSavedSearch({ data: { id, total: 0 } }));
    if (shownIn === 'scene') {
      const search = locationName(place, true);
      dispatch(
        app.search.updateLastPlaceSearched({ data: { searchType, search, item: place ?? {}, distance: '' } }),
      );
    }
    dispatch(
      app.search.updateSearchListingFilters({
        data: {
          filters: { ...filtersToOpen(filters), place },
          searchType,
          updateOnly: true,
          overridePlaceFilters: true,
        },
      }),
    );
    dispatch(
      app.navigation.modalNavigate({
        scene: 'SearchListings',
        params: { searchType, title: name, forcedUpdate: true },
      }),
    );
  }

  function removeSelected() {
    for (const id of selected ?? []) remove(id);
    editing.end();
  }

  return (
    <>
      <FlatListWithHeaderView
        {...looks}
        loadState={loadState}
        data={rows}
        footerSize={FOOTER_SIZE}
        keyExtractor={({ id }) => String(id)}
        noData={<NoData text={texts.text.noSavedSearchesYet} style={belowHeader} />}
        renderItem={({ item }) => (
          <SavedSearchRow
            onEditSelect={editing.toggle}
            onLongPress={deleting.ask}
            onPress={open}
            savedSearch={item}
            selected={selected}
            shownIn={shownIn}
          />
        )}
      />
      {selected && (
        <EditBar
          all={idsOf(savedSearches)}
          onDelete={removeSelected}
          onSelect={editing.select}
          selected={selected}
        />
      )}
      <DestructiveChoice question="deleteSavedSearchFilter" {...deleting.popup} />
    </>
  );
}

const belowHeader = { paddingVertical: 2 * Size.Padding.Big };
