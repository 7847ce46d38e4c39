import type { Id } from '../../model/records/common';
import type { ApiAction, ApiDone } from '../actionTypes';

/**
 * The load of the page after `cursor`, the id of a row. The cursor is in the filters for the server, and in the data for the
 * reducers, which then append the page instead of replacing the list.
 */
export const createNextPageLoad = (list: ApiAction, cursor: Id): ApiAction => ({
  ...list,
  forceReload: true,
  data: { ...list.data, startingAfter: cursor },
  filters: { ...list.filters, startingAfter: cursor },
});

/** Whether a further page continues towards newer messages, instead of older ones. Such a page comes oldest first. */
export function isNewerPage({ requestData, action }: Partial<Pick<ApiDone, 'requestData' | 'action'>>) {
  const { order_by: order } = (action?.filters ?? {}) as { order_by?: string };
  return Boolean(requestData?.startingAfter) && order === 'send_date';
}
