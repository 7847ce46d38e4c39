import type { ApiAction } from '../../../actions/actionTypes';
import { createNextPageLoad } from '../../../actions/requests/nextPage';
import { isSuccess, request } from '../../../actions/requests/request';
import { MAX_PAGE_SIZE } from '../../../model/lists';
import type { Id } from '../../../model/records/common';

interface Paging {
  /** The list's own cursor, to go on from; without one, its start. */
  after?: Id;
  limit?: number;
  /** How many rows are wanted; without it, all. */
  rows?: number;
  /** Asked for with a cursor only. */
  orderBy?: string;
}

type Page = { results?: readonly { id: Id }[]; hasMore?: boolean };

const pageOf = (list: ApiAction, { after, limit, orderBy }: Paging): ApiAction =>
  after === undefined
    ? { ...list, forceReload: true, filters: { ...list.filters, limit } }
    : createNextPageLoad({ ...list, filters: { ...list.filters, limit, order_by: orderBy } }, after);

/**
 * Asks for one page after another, until the list ends or a page fails or leads no further. Gives whether all have come
 * that were wanted.
 */
export function* loadPages(list: ApiAction, paging: Paging = {}) {
  let { after, rows = Number.POSITIVE_INFINITY } = paging;
  while (true) {
    const limit = Math.min(paging.limit ?? MAX_PAGE_SIZE, rows);
    const page = yield* request<Page>(pageOf(list, { ...paging, after, limit }));
    const { results = [], hasMore = false } = (isSuccess(page) && page.data) || {};
    rows -= results.length;
    const last = hasMore && rows > 0 ? results.at(-1)?.id : undefined;
    if (last === undefined || last === after) return isSuccess(page) && (!hasMore || rows <= 0);
    after = last;
  }
}
