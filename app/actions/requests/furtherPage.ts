import type { Id } from '../../model/records/common';
import type { ApiAction } from '../actionTypes';

/**
 * The page that follows the cursor, which the store keeps for each list. It goes twice: as a filter for the server, and
 * in the data for the reducers, which then add the page.
 */
export const furtherPage = (list: ApiAction, cursor: Id): ApiAction => ({
  ...list,
  forceReload: true,
  data: { ...list.data, startingAfter: cursor },
  filters: { ...list.filters, startingAfter: cursor },
});
