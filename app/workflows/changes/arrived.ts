import { put } from 'typed-redux-saga';
import type { ApiDone } from '../../actions/actionTypes';
import type { ApplicationAddress, SitAddress } from '../../actions/app/marketplaceData';
import { isSuccess, request } from '../../actions/requests/request';
import type { Application, Assignment } from '../../model/records/assignments';
import type { Side } from '../../model/records/common';
import { findApplication } from '../marketplace/loads/applications';
import { sides } from '../marketplace/sides';

const DECISION = /\/(owner|sitter)\/.*(?:applications|invitations)\/:id:\/$/;

/** The application, if it stands as the decision wanted it. */
function* findDecided(side: Side, { apiAction: { forcedData = {} }, requestData }: ApiDone) {
  const found = yield* findApplication(side, requestData as ApplicationAddress);
  const flags = Object.keys(forcedData) as (keyof Application)[];
  return flags.length && flags.every((flag) => found?.[flag] === forcedData[flag]) ? found : undefined;
}

const OPINION = /\/(owner|sitter)\/.*\/past\/:assignmentId:\/([\w-]+)\/$/;
const FIELDS = {
  review: 'review',
  feedback: 'feedback',
  'review-request': 'reviewRequest',
  'feedback-request': 'feedbackRequest',
} as const;

/** What a past sit holds of the kind that was to be created. */
function* findOpinion(side: Side, kind: keyof typeof FIELDS, { requestData }: ApiDone) {
  const { assignmentId: id, listingId } = requestData as SitAddress;
  const load = sides[side].api.loadAssignment({ data: { id, listingId }, forceReload: true });
  const sit = yield* request<Assignment>({ ...load, shadowUpdate: true, suppressError: true });
  return isSuccess(sit) ? sit.data?.[FIELDS[kind]] : undefined;
}

/**
 * A change whose answer was lost may have arrived, and one that was refused may have come too late: either way the member
 * sees the record as it is now. If it stands as it was to, the change counts as a success.
 */
export function* lookAgain(answer: ApiDone) {
  const { endpoint, verb, SUCCESS } = answer.apiAction;
  const [, decider] = DECISION.exec(endpoint) ?? [];
  const [, writer, kind] = (verb === 'POST' && OPINION.exec(endpoint)) || [];
  const data = decider
    ? yield* findDecided(decider as Side, answer)
    : writer && (yield* findOpinion(writer as Side, kind as keyof typeof FIELDS, answer));
  if (!data) return answer;
  const arrived: ApiDone = { ...answer, data, status: SUCCESS, statusCode: 200 };
  yield* put({ ...arrived, type: SUCCESS });
  return arrived;
}
