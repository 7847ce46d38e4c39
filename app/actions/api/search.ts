import { isSameText } from '../../model/conversations';
import type { SavedSearchFilter } from '../../model/search/savedSearches';
import type { ApiAction } from '../actionTypes';
import { checkList, checkRemoval, haveSameFields } from '../deliveryChecks';
import { generateApiActions, unusedRows } from '../generateApiAction';
import { generateSearchListingObjectKey } from './generateSearchListingObjectKey';

const loadSaved = (): ApiAction =>
  search.actions.loadListingsSavedSearch({ filters: { limit: 50, order_by: '-id' } });

export const search = generateApiActions({
  loadPlaces: [
    'SEARCH_PLACES',
    'LOAD',
    '/locis/v1/predictions',
    { replyKind: 'bare list', fillsList: 'places' },
  ],
  loadNearest: [
    'SEARCH_NEAREST',
    'LOAD',
    '/locis/v1/nearest',
    { replyKind: 'bare list', fillsList: 'places' },
  ],
  loadListings: [
    'SEARCH_LISTINGS',
    'LOAD',
    'search/listings/',
    { keyGenerator: generateSearchListingObjectKey, fillsList: 'listings' },
  ],
  loadListing: [
    'SEARCH_LISTING',
    'LOAD',
    'search/listings/:id:/',
    // `config/cache.ts` has another time for this module, and takes precedence.
    { dataValidTime: { minutes: 1 }, loadsFullRecord: true },
  ],
  loadListingsFavourites: [
    'SEARCH_LISTINGS_FAVOURITES',
    'LOAD',
    'search/listings/favourites/',
    { dataValidTime: { minutes: 1 }, fillsList: 'favouriteListings' },
  ],
  loadListingsSavedSearch: [
    'SEARCH_LISTINGS_SAVED',
    'LOAD',
    'search/listings/saved/',
    { replyKind: 'list', dataValidTime: { minutes: 1 } },
  ],
  createListingsSavedSearch: [
    'SEARCH_LISTINGS_SAVED',
    'CREATE',
    'search/listings/saved/',
    {
      affectedPath: 'saved/listings/',
      deliveryCheck: checkList<SavedSearchFilter>(loadSaved, (saved, { name, filters = {} }) =>
        saved.find(
          (one) =>
            isSameText(one.name, name as string) && haveSameFields(one.filters ?? {}, filters as object),
        ),
      ),
    },
  ],
  deleteListingsSavedSearch: [
    'SEARCH_LISTINGS_SAVED_ITEM',
    'REMOVE',
    'search/listings/saved/:id:/',
    {
      affectedPath: 'saved/listings/:id:/',
      deliveryCheck: checkRemoval<SavedSearchFilter>(loadSaved, ({ id }, sent) => id === sent.id),
    },
  ],
  loadProfiles: ['SEARCH_PROFILES', 'LOAD', 'search/profiles/', { fillsList: 'profiles' }],
  loadProfile: [
    'SEARCH_PROFILE',
    'LOAD',
    'search/profiles/:id:/',
    // `config/cache.ts` has another time for this module, and takes precedence.
    { dataValidTime: { minutes: 1 }, loadsFullRecord: true },
  ],
  loadProfilesFavourites: [
    'SEARCH_PROFILES_FAVOURITES',
    'LOAD',
    'search/profiles/favourites/',
    { dataValidTime: { minutes: 1 }, fillsList: 'favouriteProfiles' },
  ],
  loadProfilesFavouritedYou: [
    'SEARCH_PROFILES_FAVOURITED_YOU',
    'LOAD',
    'search/profiles/favourited-you/',
    { replyKind: 'list', dataValidTime: { minutes: 1 }, fillsList: 'favouritedYou' },
  ],

  ...unusedRows({
    loadCountries: ['SEARCH_COUNTRIES', 'LOAD', '/api/v2/places/countries/', { replyKind: 'bare list' }],
    loadListingSavedSearch: [
      'SEARCH_LISTINGS_SAVED_ITEM',
      'LOAD',
      'search/listings/saved/:id:/',
      { dataValidTime: { minutes: 1 } },
    ],
    shareListingEmail: ['SEARCH_LISTINGS_SHARE', 'CREATE', 'search/listings/:id:/share/email/'],
    loadProfilesSavedSearch: [
      'SEARCH_PROFILES_SAVED',
      'LOAD',
      'search/profiles/saved/',
      { replyKind: 'list', dataValidTime: { minutes: 1 } },
    ],
    createProfilesSavedSearch: ['SEARCH_PROFILES_SAVED', 'CREATE', 'search/profiles/saved/'],
    deleteProfilesSavedSearch: ['SEARCH_PROFILES_SAVED_ITEM', 'REMOVE', 'search/profiles/saved/:id:/'],
    loadSitemapPages: ['SEARCH_SITEMAP_PAGES', 'LOAD', 'search/:type:/locations/'],
    loadSitemapLocations: ['SEARCH_SITEMAP_LOCATIONS', 'LOAD', 'search/:type:/locations/:level:/'],
    loadListingsFacets: ['SEARCH_LISTINGS_FACETS', 'LOAD', 'search/listings/'],
    loadProfilesFacets: ['SEARCH_PROFILES_FACETS', 'LOAD', 'search/profiles/'],
  }),
});
