import { useMemo } from 'react';
import { actions } from '../../../actions/actions';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import type { Id } from '../../../model/records/common';
import type { SortEntry } from '../../../model/sorting';
import { selectors } from '../../../selectors/selectors';
import { ListingRow } from '../shared/ListingRow';
import { useCardPress } from '../shared/useCardPress';
import { usePaging } from '../shared/usePaging';

/** What a search of sits has found, each listing once, with the means to draw it and to page through it. */
export function useListingResults(searchType: string, hasAsked: boolean, sort?: readonly SortEntry[]) {
  const dispatch = useAppDispatch();
  const held = useAppSelector(selectors.getSearchListings, searchType);
  const total = useAppSelector(selectors.getSearchListingsTotal, searchType);
  const filters = useAppSelector(selectors.getSearchListingsFilters, searchType);
  const onCardPress = useCardPress('SitterOwnerListing');

  const listings = useMemo(() => held.filter(({ isDuplicated }) => !isDuplicated), [held]);
  const paging = usePaging({
    request: hasAsked ? actions.api.search.loadListings({ data: { id: searchType } }) : null,
    held,
    total,
    rows: listings.length,
    loadPage: (page) =>
      dispatch(
        actions.app.search.searchListings({
          forceReload: true,
          data: { id: searchType, searchType, sort, ...page },
        }),
      ),
  });

  const { dateFrom, dateTo } = filters.assignments ?? {};
  const renderListing = (id: Id, testID?: string) => (
    <ListingRow id={id} dateFrom={dateFrom} dateTo={dateTo} onCardPress={onCardPress} testID={testID} />
  );

  return { listings, filters, paging, renderListing };
}
