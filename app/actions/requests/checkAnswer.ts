import { isRecord } from '../../model/isRecord';
import type { AnswerKind, ApiActionSettings } from '../actionTypes';
import type { RequestResult } from './http';

/** The failure text of a reply that the app can't use; `texts.error.api` has the words for it. */
export const UNEXPECTED_ANSWER = 'Unexpected answer';

const isBareList = (data: unknown) => Array.isArray(data) && !data.includes(null);
const isPage = (data: unknown) => isRecord(data) && isBareList(data.results);

/** A list comes as it stands or as a page, whose records are its `results`. Some of its readers can take only one. */
const isAnswer: Record<AnswerKind, (data: unknown) => boolean> = {
  record: (data) => isRecord(data) && !('results' in data),
  list: (data) => isBareList(data) || isPage(data),
  'bare list': isBareList,
  page: isPage,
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
