/*
 * Keeps sitemap replies per type, so a load for one type leaves the entries of the others alone.
 * Both handlers take the type from the request, because the reply is stored as it came, and copy
 * each layer they change.
 */
import { settings } from '../../../actions/actions';
import type { ApiSuccess, RequestData } from '../../../actions/actionTypes';
import { Sitemap } from '../../../model/enums';
import { createSlice } from '../../slice';

interface SitemapRequest extends RequestData {
  /** "listings" or "profiles". */
  type?: string;
  level?: string;
}

/** The sitemap of one type: `pages`, and for each level the page of locations that was loaded last. */
type SitemapKind = Readonly<Record<string, unknown>>;

const kindOf = (request: SitemapRequest | undefined) => request?.type ?? 'listings';

export const sitemap = createSlice<Readonly<Record<string, SitemapKind>>>(
  {},
  {
    [settings.search.loadSitemapPages.SUCCESS]: (
      state,
      { data, requestData }: ApiSuccess<unknown, SitemapRequest>,
    ) => ({ ...state, [kindOf(requestData)]: { ...state[kindOf(requestData)], pages: data } }),
    [settings.search.loadSitemapLocations.SUCCESS]: (
      state,
      { data, requestData, action }: ApiSuccess<unknown, SitemapRequest>,
    ) => {
      const { page = 1 } = (action?.filters ?? {}) as { page?: number };
      const { level = Sitemap.COUNTRY } = requestData ?? {};
      // The level's object is built anew: page 2 loaded after page 1 leaves only `{ 2: data }`.
      // Other levels and `pages` stay.
      return {
        ...state,
        [kindOf(requestData)]: { ...state[kindOf(requestData)], [level]: { [page]: data } },
      };
    },
  },
);
