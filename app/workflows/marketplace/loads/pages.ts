import type { ApiAction } from '../../../actions/actionTypes';
import { furtherPage } from '../../../actions/requests/furtherPage';
import { isSuccess, request } from '../../../actions/requests/request';
import type { Id } from '../../../model/records/common';

interface Paging {
  /** The list's own cursor, to go on from; without one, its start. */
  after?: Id;
  limit?: number;
  /** Asked for with a cursor only. */
  orderBy?: string;
}

type Page = { results?: readonly { id: Id }[]; hasMore?: boolean };

const pageOf = (list: ApiAction, { after, limit = 100, orderBy }: Paging): ApiAction =>
  after === undefined
    ? { ...list, forceReload: true, filters: { limit } }
    : furtherPage({ ...list, filters: { limit, order_by: orderBy } }, after);

/**
 * Asks for one page after another, until the list ends or a page fails or leads no further. Gives whether all have come.
 */
export function* loadPages(list: ApiAction, paging: Paging = {}) {
  let { after } = paging;
  while (true) {
    const page = yield* request<Page>(pageOf(list, { ...paging, after }));
    const last = isSuccess(page) && page.data?.hasMore ? page.data.results?.at(-1)?.id : undefined;
    if (last === undefined || last === after) return isSuccess(page) && !page.data?.hasMore;
    after = last;
  }
}
