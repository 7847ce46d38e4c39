import { actions } from '../../actions/actions';
import { today, toISODate } from '../../model/dates';

export const SITTER_APPLICATIONS_PAGE_SIZE = 10;

/** A page of the sitter's open applications. The first takes the place of those held; a later one is added. */
export const loadApplicationsPage = (startingAfter?: string) =>
  actions.api.sitter.loadApplications({
    forceReload: true,
    data: startingAfter ? { startingAfter } : {},
    filters: {
      limit: SITTER_APPLICATIONS_PAGE_SIZE,
      order_by: 'assignment__start_date',
      startsAfter: toISODate(today()),
      startingAfter,
      isOpen: true,
    },
  });
