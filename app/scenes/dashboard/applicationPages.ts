import { actions } from '../../actions/actions';
import { today, toISODate } from '../../model/dates';
import { reloadFilters } from '../../model/lists';

export const SITTER_APPLICATIONS_PAGE_SIZE = 10;

/** Loads the sitter's open applications from the beginning. A reload with `shadowUpdate` requests as many as are `shown`. */
export const loadApplications = ({ shadowUpdate = false, shown = [] as readonly unknown[] } = {}) =>
  actions.api.sitter.loadApplications({
    forceReload: true,
    shadowUpdate,
    filters: reloadFilters(shown, {
      limit: SITTER_APPLICATIONS_PAGE_SIZE,
      order_by: 'assignment__start_date',
      startsAfter: toISODate(today()),
      isOpen: true,
    }),
  });
