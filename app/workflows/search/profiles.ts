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

/** The phone's surroundings are where the member's own search begins, unless "Anywhere" was chosen. */
function* startingPoint(searchType: string) {
  const lastPlace = yield* select(selectors.app.getLastPlaceSearchedItem, 'sitters');
  const startsHere = searchType === DEFAULT_SEARCH_TYPE && lastPlace !== 'worldwide';
  return startsHere ? yield* select(selectors.app.getLocation) : undefined;
}

function* buildQuery({ data: { searchType, page } }: Search, isPartialMember: boolean) {
  const position = positionOf(yield* select(selectors.app.getLocation));
  const here = isPartialMember && position ? yield* findNearestPlace(position) : undefined;
  // Read after the wait: a search that was overtaken meanwhile must not bring its old filters back.
  const filters = yield* select(selectors.getSearchProfilesFilters, searchType);
  const sort = isPartialMember
    ? mostTrustedFirst(filters.sort, here ? here.countryCode : undefined)
    : filters.sort;
  return createProfilesSearchQuery(page, { ...filters, sort }, yield* startingPoint(searchType));
}

/** Sitters who would like to come to the country of the owner's latest listing. */
function* suggestOthers(shadowUpdate?: boolean) {
  const group = PROFILES_RECOMMENDATION.favouriteYourLocation;
  const listing = yield* select(selectors.getOwnerLastUpdatedListings);
  const query = createProfilesGroupQuery(group, { listings: listing ? [listing] : [] });
  if (!query) return;
  yield* put(api.search.loadProfiles({ ...searchRequest(group, query), forceReload: true, shadowUpdate }));
}

/** Searches by the filters stored for the search type. Only the first page of the member's own search is waited for. */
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
  // What the app asks for again by itself is no search of the member's.
  if (!shadowUpdate)
    yield* put(app.trackAnalyticsEvent({ data: { type: EVENT_TYPES.SEARCHED_PROFILES, searchType } }));
  if (searchType === DEFAULT_SEARCH_TYPE && !startingAfter) {
    const done = yield* join(loading);
    if (isOwner && !hasResults(done) && !isReplySuperseded(done)) yield* suggestOthers(shadowUpdate);
  }
});

/** Unforced: a group that has been found stands for the rest of the run. */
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

/** The store has taken the change before either task below starts. */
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
