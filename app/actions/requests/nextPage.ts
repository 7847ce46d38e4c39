import type { Id } from '../../model/records/common';
import type { ApiAction, ApiDone } from '../actionTypes';

/**
 * The page that follows the cursor, which the store keeps for each list. It goes twice: as a filter for the server, and
 * in the data for the reducers, which then add the page.
 */
export const createNextPageLoad = (list: ApiAction, cursor: Id): ApiAction => ({
  ...list,
  forceReload: true,
  data: { ...list.data, startingAfter: cursor },
  filters: { ...list.filters, startingAfter: cursor },
});

/** Pages that continue towards the present come oldest first. */
export function isNewerPage({ requestData, action }: Partial<Pick<ApiDone, 'requestData' | 'action'>>) {
  const { order_by: order } = (action?.filters ?? {}) as { order_by?: string };
  return Boolean(requestData?.startingAfter) && order === 'send_date';
}
