import type { ApiSuccess } from '../../../actions/actionTypes';
import { idsOf, uniqueArray } from '../../../model/lists';
import type { Assignment } from '../../../model/records/assignments';
import type { ServerAssignment } from '../../../model/records/payloads';
import type { Records } from '../../helpers';
import type { PagedList } from '../../pagedList';
import type { ConfirmedSits } from './sides';

/**
 * Returns all sits of the reply. The server may send reviews, feedback and the requests for them only with the list of past
 * sits, so the stored ones stay if this reply lacks them.
 */
export const withStoredOpinions = (
  { current = [], upcoming = [], past = [] }: ConfirmedSits,
  stored: Records<Assignment>,
): readonly ServerAssignment[] =>
  [...current, ...upcoming, ...past].map((sit) => {
    const known: Partial<Assignment> = stored[sit.id] ?? {};
    return {
      ...sit,
      review: sit.review ?? known.review,
      reviewRequest: sit.reviewRequest ?? known.reviewRequest,
      feedback: sit.feedback ?? known.feedback,
      feedbackRequest: sit.feedbackRequest ?? known.feedbackRequest,
    };
  });

/**
 * Puts the past sits of the reply in front of their list. The server may send only the latest ones with the confirmed sits, or
 * none, so the others stay. But the next page is requested after the last sit of this reply, because the server may have removed
 * the row that was the cursor. `hasMore` and `count` stay, because only the pages of the list itself contain them.
 */
export function mergePastSits<List extends PagedList>(list: List, { data }: ApiSuccess<ConfirmedSits>): List {
  const latest = uniqueArray(idsOf(data?.past));
  const pages = latest.length ? { length: latest.length, cursor: latest.at(-1) } : undefined;
  return { ...list, results: uniqueArray([...latest, ...list.results]), pages };
}
