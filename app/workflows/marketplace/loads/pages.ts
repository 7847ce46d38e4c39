import type { ApiAction } from '../../../actions/actionTypes';
import { createNextPageLoad } from '../../../actions/requests/nextPage';
import { isSuccess, request } from '../../../actions/requests/request';
import { MAX_PAGE_SIZE } from '../../../model/lists';
import type { Id } from '../../../model/records/common';

interface Paging {
  /** The cursor after which to continue. Without it, loading starts at the first page. */
  after?: Id;
  limit?: number;
  /** How many rows to load: all if not given. */
  rows?: number;
  /** Sent only together with a cursor. */
  orderBy?: string;
}

type Page = { results?: readonly { id: Id }[]; hasMore?: boolean };

const pageOf = (list: ApiAction, { after, limit, orderBy }: Paging): ApiAction =>
  after === undefined
    ? { ...list, forceReload: true, filters: { ...list.filters, limit } }
    : createNextPageLoad({ ...list, filters: { ...list.filters, limit, order_by: orderBy } }, after);

/**
 * Loads one page after another, until the list ends, enough rows have come, a page fails, or a page brings no new
 * cursor. Returns whether all wanted rows have come.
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
