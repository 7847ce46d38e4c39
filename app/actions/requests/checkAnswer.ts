import { isRecord } from '../../model/isRecord';
import type { ApiActionSettings } from '../actionTypes';
import type { RequestResult } from './http';

/** The failure text of a reply that the app can't use; `texts.error.api` has the words for it. */
export const UNEXPECTED_ANSWER = 'Unexpected answer';

/** A list comes as it stands or as a page, whose records are its `results`. */
const isAnswer = {
  record: (data: unknown) => isRecord(data) && !('results' in data),
  list(data: unknown) {
    const entries = isRecord(data) ? data.results : data;
    return Array.isArray(entries) && !entries.includes(null);
  },
};

/** A plural names a list: "OWNER_LISTINGS", but neither "OWNER_LISTING_ADDRESS" nor "VERIFICATIONS_STATUS". */
const isPlural = (module: string) => /[^SU]S$/.test(module);

const isWebPage = (data: unknown) => typeof data === 'string' && data.trimStart().startsWith('<');

function isExpected(data: unknown, { verb, module, answers, answerHolds }: ApiActionSettings) {
  if (answerHolds && !(isRecord(data) && data[answerHolds])) return false;
  if (verb === 'GET') return isAnswer[answers ?? (isPlural(module) ? 'list' : 'record')](data);
  return !isWebPage(data);
}

/**
 * Whatever stands between the phone and the server, such as a hotel's network or a broken proxy, may answer in its
 * name with a status of 200. Such a reply counts as none, so it is neither stored nor held for valid.
 */
export const checkAnswer = (result: RequestResult, settings: ApiActionSettings): RequestResult =>
  !result.response || isExpected(result.response.data, settings)
    ? result
    : { error: { message: UNEXPECTED_ANSWER } };
