import { actions } from '../../../actions/actions';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { usePages } from '../../../hooks/usePages';
import type { Id } from '../../../model/records/common';
import type { SortEntry } from '../../../model/sorting';
import { lists } from '../../../selectors/lists';
import { selectors } from '../../../selectors/selectors';
import { ListingRow } from '../shared/ListingRow';
import { useCardPress } from '../shared/useCardPress';

const { api, app } = actions;

/** The results of a search for sits, with what a list needs to render them and to load further pages. */
export function useListingResults(searchType: string, hasRequested: boolean, sort?: readonly SortEntry[]) {
  const listings = useAppSelector(selectors.getSearchListings, searchType);
  const filters = useAppSelector(selectors.getSearchListingsFilters, searchType);
  const onCardPress = useCardPress('SitterOwnerListing');
  const paging = usePages({
    list: (state) => lists.listings(state, searchType),
    load: hasRequested ? api.search.loadListings({ data: { id: searchType } }) : null,
    rows: listings,
    createLoad: (page) =>
      app.search.searchListings({
        forceReload: true,
        data: { id: searchType, searchType, sort, ...page },
      }),
  });

  const { dateFrom, dateTo } = filters.assignments ?? {};
  const renderListing = (id: Id, testID?: string) => (
    <ListingRow id={id} dateFrom={dateFrom} dateTo={dateTo} onCardPress={onCardPress} testID={testID} />
  );

  return { listings, filters, paging, renderListing };
}
