import { actions } from '../../actions/actions';
import { today, toISODate } from '../../model/dates';

export const SITTER_APPLICATIONS_PAGE_SIZE = 10;

/**
 * The sitter's open applications, from the first. A quiet load asks for as many as are shown, since any of them may have
 * been declined.
 */
export const loadApplications = ({ shadowUpdate = false, shown = 0 } = {}) =>
  actions.api.sitter.loadApplications({
    forceReload: true,
    shadowUpdate,
    filters: {
      limit: Math.max(SITTER_APPLICATIONS_PAGE_SIZE, shown),
      order_by: 'assignment__start_date',
      startsAfter: toISODate(today()),
      isOpen: true,
    },
  });
