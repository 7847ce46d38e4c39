import { actions } from '../../../../app/actions/actions';
import { NEWEST_FIRST } from '../../../../app/model/search/listingsQuery';
import { filtersToOpen } from '../../../../app/model/search/savedSearches';
import { DEFAULT_SEARCH_TYPE, LISTINGS_RECOMMENDATION } from '../../../../app/model/search/searchTypes';
import { choicesOf, petsOf } from '../../../../app/scenes/filters/pages/listingChoices';
import { selectors } from '../../../../app/selectors/selectors';
import type { EffectCheck } from '../../types';
import { pages, resultPages } from '../pages';
import { open, press, state, store } from '../store';
import { ofSitter, type Step } from './step';

const { api, app } = actions;

/** Pets to search for. 'all' finds any home. */
const WANTED = [['cat'], ['dog'], 'all'] as const;

export const searching = {
  searches: ofSitter((_me, random) => {
    pages.search();
    const callerScene = open({ scene: 'SearchListingsFilters', params: { searchType: DEFAULT_SEARCH_TYPE } });
    const wanted = random.pick(WANTED);
    const filters = { ...choicesOf({}), pets: petsOf(wanted) };
    const data = { filters, initialSearchType: DEFAULT_SEARCH_TYPE, searchType: DEFAULT_SEARCH_TYPE };
    store.dispatch(app.search.updateSearchListingFilters({ callerScene, data }));
    return { summary: `searches for ${wanted === 'all' ? 'any home' : `homes with a ${wanted}`}` };
  }),
  scrollsThroughResults: ofSitter(() => {
    pages.search();
    const { cursor, page, isNextRequested } = resultPages();
    if (cursor === undefined || isNextRequested) return undefined;
    const data = { id: DEFAULT_SEARCH_TYPE, searchType: DEFAULT_SEARCH_TYPE, sort: NEWEST_FIRST };
    store.dispatch(
      app.search.searchListings({ forceReload: true, data: { ...data, startingAfter: cursor, page } }),
    );
    return { summary: 'scrolls to further homes' };
  }),

  savesSearch(me, _random, words) {
    const isSaved: EffectCheck = ({ members }) =>
      members.get(me.id).savedSearches.some(({ name }) => name === words);
    press(app.search.createListingsSavedSearch({ data: { name: words } }), isSaved);
    return { summary: `saves a search as "${words}"` };
  },
  usesSavedSearch(me, random) {
    open({ scene: 'SavedSearch' }, app.search.loadSavedSearchFilters({ forceReload: true }));
    const saved = selectors.getSavedSearchFilters(state());
    if (!saved.length) return undefined;
    const { id, name: title, filters, place } = random.pick(saved);
    if (random.chance(0.5)) {
      const isGone: EffectCheck = ({ members }) =>
        !members.get(me.id).savedSearches.some((one) => String(one.id) === String(id));
      press(api.search.deleteListingsSavedSearch({ data: { id } }), isGone);
      return { summary: `deletes the saved search ${id}` };
    }
    const searchType = LISTINGS_RECOMMENDATION.savedSearch;
    store.dispatch(app.settings.setNewResultsForSavedSearch({ data: { id, total: 0 } }));
    store.dispatch(
      app.search.updateSearchListingFilters({
        data: {
          filters: { ...filtersToOpen(filters), place },
          ...{ searchType, updateOnly: true, overridePlaceFilters: true },
        },
      }),
    );
    open(
      { scene: 'SearchListings', params: { searchType, title, forcedUpdate: true } },
      app.search.searchListings({ data: { id: searchType, searchType } }),
    );
    return { summary: `opens the saved search ${id}` };
  },
} satisfies Record<string, Step>;
