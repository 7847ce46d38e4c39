import type { ApiAction } from '../../../actions/actionTypes';
import { isSuccess, request } from '../../../actions/requests/request';
import type { Id } from '../../../model/records/common';

interface Paging {
  /** The record after which the first page begins; without one, the list's start. */
  after?: Id;
  limit?: number;
  /** Asked for with a cursor only. */
  orderBy?: string;
}

type Page = { results?: readonly { id: Id }[]; hasMore?: boolean };

/** The cursor goes twice: as a filter for the server, and in the data for the store, which then adds the page. */
function pageOf(list: ApiAction, { after, limit = 100, orderBy }: Paging): ApiAction {
  if (after === undefined) return { ...list, forceReload: true, filters: { limit } };
  const filters = { starting_after: after, limit, order_by: orderBy };
  return { ...list, forceReload: true, filters, data: { ...list.data, startingAfter: after } };
}

/** Asks for one page after another, until the list ends or a page fails or leads no further. */
export function* loadPages(list: ApiAction, paging: Paging = {}) {
  let { after } = paging;
  while (true) {
    const page = yield* request<Page>(pageOf(list, { ...paging, after }));
    const last = isSuccess(page) && page.data?.hasMore ? page.data.results?.at(-1)?.id : undefined;
    if (last === undefined || last === after) return;
    after = last;
  }
}
