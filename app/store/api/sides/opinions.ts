/*
 * Gathers the feedback or reviews that are nested in past sits. Replies with confirmed sits and
 * with the list of past sits go through the same inner function, which hands what it finds to
 * `loadedDataReducer` in the shape of a list reply.
 */
import type { ApiSuccess } from '../../../actions/actionTypes';
import type { Id } from '../../../model/records/common';
import type { ServerAssignment } from '../../../model/records/payloads';
import type { Feedback, Review } from '../../../model/records/reviews';
import { baseInitialResultsState, type ListReply, loadedDataReducer, type Records } from '../../helpers';
import type { Handlers } from '../../slice';
import type { ConfirmedSits, SideRequests } from './sides';

/** Feedback or reviews about past sits. */
interface Opinions<Opinion> {
  data: Records<Opinion>;
  results: readonly Id[];
}

/**
 * Both constants are the same object, so handlers must copy it, not change it.
 */
export const noFeedbacks: Opinions<Feedback> = baseInitialResultsState;
export const noReviews: Opinions<Review> = baseInitialResultsState;

/** Handlers that store the feedback, or the review, from each past sit that has one. */
export function whenPastSitsLoad(
  { api }: SideRequests,
  name: 'feedback' | 'review',
): Handlers<Opinions<Feedback & Review>> {
  const store = (state: Opinions<Feedback & Review>, sits: readonly ServerAssignment[] = []) => {
    const results = sits.flatMap(({ [name]: opinion }) => (opinion ? [opinion] : []));
    // Three sits with one review give one result. With none, or no reply data, the same state
    // object is returned.
    return results.length ? loadedDataReducer(state, { data: { results } }) : state;
  };
  return {
    [api.loadConfirmedAssignments.SUCCESS]: (state, { data }: ApiSuccess<ConfirmedSits>) =>
      store(state, data?.past),
    [api.loadPastAssignments.SUCCESS]: (state, { data }: ApiSuccess<ListReply<ServerAssignment>>) =>
      store(state, data?.results),
  };
}
