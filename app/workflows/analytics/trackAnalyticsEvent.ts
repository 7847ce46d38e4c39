/*
 * Turns an analytics action into a call of `analytics.track`, with properties from two sources:
 * what `readProperties` finds in the store and what the action itself carries. Search events use
 * the stored filters; for other events, the keys of the data are looked up in `recordReaders`,
 * which read a record by its id and flatten it. Nothing is loaded here, so a record should be in
 * the store before its event is sent.
 */
import { call, select } from 'typed-redux-saga';
import type { AppAction } from '../../actions/actionTypes';
import { AppConfig } from '../../config/AppConfig';
import { analytics } from '../../config/analytics';
import type { AnalyticsEventData } from '../../model/analytics/events';
import { EVENT_TYPES, MEMBER_EVENT_TYPES } from '../../model/analytics/events';
import type { Id, Side } from '../../model/records/common';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import {
  flattenApplication,
  flattenAssignment,
  flattenOwnAssignment,
  flattenSearchListingFilters,
  flattenSearchProfileFilters,
} from './flatten';

type ReadRecord = (state: RootState, id: Id) => object;

const recordReaders: Record<Side, Readonly<Record<string, ReadRecord>>> = {
  owner: {
    applicationId: (state, id) => flattenApplication(selectors.getOwnerApplication(state, id)),
    assignmentId: (state, id) =>
      flattenOwnAssignment(selectors.getAccountId(state), selectors.getOwnerAssignment(state, id)),
  },
  sitter: {
    applicationId: (state, id) => flattenApplication(selectors.getSitterApplication(state, id)),
    // An assignment that isn't in the store is flattened as an empty object.
    assignmentId: (state, id) => flattenAssignment(selectors.getSitterAssignment(state, id) ?? {}),
  },
};

/**
 * The event's properties from the store. If two records have the same property, the record that `data` names later
 * wins.
 */
function readProperties(state: RootState, type: string, data: AnalyticsEventData): object {
  const { getSearchListingsFilters, getSearchProfilesFilters } = selectors.app;
  switch (type) {
    case EVENT_TYPES.SEARCHED_LISTINGS:
      return flattenSearchListingFilters(getSearchListingsFilters(state, data.searchType));
    case EVENT_TYPES.SAVED_LISTINGS_SEARCH:
      return flattenSearchListingFilters(getSearchListingsFilters(state));
    case EVENT_TYPES.SEARCHED_PROFILES:
      return flattenSearchProfileFilters(getSearchProfilesFilters(state, data.searchType));
  }
  // A type that isn't listed for owners is read as a sitter's event, so its ids are looked up
  // among the sitter's records. Keys without a reader, such as `type`, give undefined, which
  // `Object.assign` skips.
  const readers = recordReaders[MEMBER_EVENT_TYPES.owner.includes(type) ? 'owner' : 'sitter'];
  return Object.assign({}, ...Object.entries(data).map(([key, id]) => readers[key]?.(state, id as Id)));
}

/** Sends an event to the analytics service, unless a staff member works as a customer: it would count as the customer's. */
export function* trackAnalyticsEvent({ data }: AppAction<AnalyticsEventData>) {
  if (yield* select(selectors.app.getOriginAuthenticationToken)) return;
  const { type, properties } = data;
  if (!type) {
    if (AppConfig.environment.debugOutput) {
      console.log("No 'type' passed when calling trackAnalyticsEvent");
    }
    return;
  }
  const storedProperties = yield* select(readProperties, type, data);
  // The action's own properties are spread last, so they win over stored ones of the same name.
  yield* call(analytics.track, type, { ...storedProperties, ...properties });
}
