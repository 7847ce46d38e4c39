import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { Screen } from '../../../design/Screen';
import { useAnimatedLayout } from '../../../hooks/useAnimatedLayout';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useEditMode } from '../../../hooks/useEditMode';
import { useMembership } from '../../../hooks/useMembership';
import { useProgress } from '../../../hooks/useProgress';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params';
import type { SearchTab } from '../../../model/navigation/params/search';
import type { Id } from '../../../model/records/common';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import { selectors } from '../../../selectors/selectors';
import { loadSavedSearches, SavedSearches } from '../saved/SavedSearches';
import { loadSavedSearchesOnly, useSaveSearch } from '../saved/useSaveSearch';
import { useFirstLoad } from '../useFirstLoad';
import { useOnChange } from '../useOnChange';
import { Header } from './Header';
import { ListingsTab } from './ListingsTab';
import { SittersTab } from './SittersTab';
import { getAvailableTabs } from './tabs';

const firstPage = { forceReload: true, data: { id: DEFAULT_SEARCH_TYPE, searchType: DEFAULT_SEARCH_TYPE } };

/** The actions that load the first page of each tab. */
const LOADS = {
  listings: () => actions.app.search.searchListings(firstPage),
  sitters: () => actions.app.search.searchProfiles(firstPage),
  saved: loadSavedSearches,
} satisfies Record<SearchTab, unknown>;

/** The search scene of every member who isn't only a sitter, with a tab each for sits, sitters and saved searches. */
export function Search({ params: { focusedTab, skipLoad, transition } }: SceneProps<'Search'>) {
  const testID = useScene('Search');
  const dispatch = useAppDispatch();
  const membership = useMembership();
  // If a notification is pressed while a web page is open, this scene opens on top of that page, and without the bottom
  // navigation.
  const isOverPage = transition === 'fadeSlide';
  const editing = useEditMode<Id>(!isOverPage);

  const tabs = getAvailableTabs(membership);
  const [chosenTab, chooseTab] = useState(focusedTab);
  const selectedTab = tabs.find((tab) => tab === chosenTab) ?? tabs[0];
  useAnimatedLayout(selectedTab);

  function show(tab: SearchTab) {
    chooseTab(tab);
    if (editing.isEditing) editing.end();
  }

  function onTabPress(tab: SearchTab) {
    show(tab);
    dispatch(LOADS[tab]());
  }

  // Sitters are searched by distance, so the first load waits for the phone's position, but only for some seconds.
  const isLocated = useProgress(actions.app.getLocation()).hasEnded;
  const hasRequested = useFirstLoad(() => {
    if (!skipLoad) dispatch(LOADS[selectedTab]());
  }, isLocated);
  useFirstLoad(() => {
    // The "saved" tab already loads this list, with places and counts. A second, shorter load would end its loading state
    // too early.
    const isLoadedByTab = selectedTab === 'saved' && isLocated;
    if (membership.isSitter && membership.isActive && !isLoadedByTab) dispatch(loadSavedSearchesOnly());
  });

  // A search that is started elsewhere, for example on a filter page, selects its tab.
  useOnChange(useAppSelector(selectors.app.getProfilesSearchCalls, DEFAULT_SEARCH_TYPE), () =>
    show('sitters'),
  );
  useOnChange(useAppSelector(selectors.app.getListingsSearchCalls, DEFAULT_SEARCH_TYPE), () =>
    show('listings'),
  );

  const { saveButton, dialogs } = useSaveSearch(() => onTabPress('saved'), testID('SaveSearchFilters'));

  return (
    <Screen testID={testID()}>
      <Header {...{ tabs, selectedTab, onTabPress, saveButton, editing, isOverPage, testID }} />
      {selectedTab === 'listings' && <ListingsTab hasRequested={hasRequested} />}
      {selectedTab === 'sitters' && <SittersTab hasRequested={hasRequested} />}
      {selectedTab === 'saved' && <SavedSearches editing={editing} headerMaxSize={0} shownIn="tab" />}
      {dialogs}
    </Screen>
  );
}
