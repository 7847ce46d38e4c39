import { fork, join, put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import { isReplySuperseded } from '../../actions/requests/latestReply';
import { request } from '../../actions/requests/request';
import { EVENT_TYPES } from '../../model/analytics/events';
import { getMembershipType } from '../../model/membership';
import { positionOf } from '../../model/search/position';
import { createProfilesGroupQuery } from '../../model/search/profileGroups';
import { createProfilesSearchQuery, mostTrustedFirst } from '../../model/search/profilesQuery';
import { DEFAULT_SEARCH_TYPE, PROFILES_RECOMMENDATION } from '../../model/search/searchTypes';
import { selectors } from '../../selectors/selectors';
import { markSupersededRuns } from './markSupersededRuns';
import { findNearestPlace } from './placeLookups';
import { returnToMainSearch } from './returnToMainSearch';
import { hasResults, optionsOf, type Results, type SearchAction, searchRequest } from './searchRequest';

const { api, app } = actions;

type Search = SearchAction<'searchProfiles'>;

/** The member's own search starts at the phone's location, unless "Anywhere" was chosen. */
function* startingPoint(searchType: string) {
  const lastPlace = yield* select(selectors.app.getLastPlaceSearchedItem, 'sitters');
  const startsHere = searchType === DEFAULT_SEARCH_TYPE && lastPlace !== 'worldwide';
  return startsHere ? yield* select(selectors.app.getLocation) : undefined;
}

function* buildQuery({ data: { searchType, page } }: Search, isPartialMember: boolean) {
  const position = positionOf(yield* select(selectors.app.getLocation));
  const here = isPartialMember && position ? yield* findNearestPlace(position) : undefined;
  // Read the filters only after the wait. Otherwise a search that was replaced meanwhile would store its old filters again.
  const filters = yield* select(selectors.getSearchProfilesFilters, searchType);
  const sort = isPartialMember
    ? mostTrustedFirst(filters.sort, here ? here.countryCode : undefined)
    : filters.sort;
  return createProfilesSearchQuery(page, { ...filters, sort }, yield* startingPoint(searchType));
}

/** Suggests sitters who would like to come to the country of the owner's latest listing. */
function* suggestOthers(shadowUpdate?: boolean) {
  const group = PROFILES_RECOMMENDATION.favouriteYourLocation;
  const listing = yield* select(selectors.getOwnerLastUpdatedListings);
  const query = createProfilesGroupQuery(group, { listings: listing ? [listing] : [] });
  if (!query) return;
  yield* put(api.search.loadProfiles({ ...searchRequest(group, query), forceReload: true, shadowUpdate }));
}

/**
 * Searches with the filters that are stored for the search type. Waits only for the first page of the member's own
 * search.
 */
export const searchProfiles = markSupersededRuns(function* (action: Search) {
  const { data, shadowUpdate } = action;
  const { searchType, startingAfter } = data;
  const { isOwner, isPartialMember } = getMembershipType(
    yield* select(selectors.getAccountCurrentMembershipPlan),
  );
  const search = searchRequest(searchType, yield* buildQuery(action, isPartialMember), { startingAfter });

  const loading = yield* fork(
    request<Results>,
    api.search.loadProfiles({ ...search, forceReload: true, shadowUpdate }),
  );
  // A reload that the app starts by itself isn't tracked as a search of the member.
  if (!shadowUpdate)
    yield* put(app.trackAnalyticsEvent({ data: { type: EVENT_TYPES.SEARCHED_PROFILES, searchType } }));
  if (searchType === DEFAULT_SEARCH_TYPE && !startingAfter) {
    const done = yield* join(loading);
    if (isOwner && !hasResults(done) && !isReplySuperseded(done)) yield* suggestOthers(shadowUpdate);
  }
});

/** Searches a recommendation group. Its results are reused until news or an absence. */
export function* searchProfilesSuggestedGroup({
  data: { type = '' },
}: SearchAction<'searchProfilesSuggestedGroup'>) {
  const { yearOfBirth } = yield* select(selectors.getAccountSettings);
  const query = createProfilesGroupQuery(type, {
    listings: yield* select(selectors.getOwnerListings),
    yearOfBirth,
  });
  if (query) yield* put(api.search.loadProfiles(searchRequest(type, query)));
}

/** Searches again after a change of filters. The reducers have stored the new filters before the tasks below start. */
const searchAgain = (change: Search) =>
  app.search.searchProfiles({
    ...optionsOf(change),
    data: { ...change.data, searchType: DEFAULT_SEARCH_TYPE },
  });

export function* filterProfiles(action: SearchAction<'updateSearchProfilesFilters'>) {
  if (action.data.updateOnly) return;
  if (!action.skipBackNavigation) yield* returnToMainSearch('sitters', action.callerScene);
  yield* put(searchAgain(action));
}

export function* filterProfilesByLocation(action: SearchAction<'updateSearchProfilesFiltersLocation'>) {
  if (!action.skipBackNavigation) yield* returnToMainSearch('sitters', action.callerScene);
  yield* put(searchAgain(action));
}
