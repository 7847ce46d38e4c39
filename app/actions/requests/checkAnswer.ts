import { isRecord } from '../../model/isRecord';
import type { AnswerKind, ApiActionSettings } from '../actionTypes';
import type { Reply, RequestResult } from './http';

/** The failure text of a reply that the app can't use; `texts.error.api` has the words for it. */
export const UNEXPECTED_ANSWER = 'Unexpected answer';

const isBareList = (data: unknown) => Array.isArray(data) && !data.includes(null);
const isPage = (data: unknown) => isRecord(data) && isBareList(data.results);

const isWebPage = (data: unknown) => typeof data === 'string' && data.trimStart().startsWith('<');
const isWholeRecord = (data: unknown) => isRecord(data) && !('results' in data);

/** A list comes as it stands or as a page, whose records are its `results`. Some of its readers can take only one. */
const isAnswer: Record<AnswerKind, (data: unknown) => boolean> = {
  record: isWholeRecord,
  'record or nothing': (data) => isWholeRecord(data) || !data,
  list: (data) => isBareList(data) || isPage(data),
  'bare list': isBareList,
  page: isPage,
  anything: (data) => !isWebPage(data),
};

/** A plural names a list: "OWNER_LISTINGS", but neither "OWNER_LISTING_ADDRESS" nor "VERIFICATIONS_STATUS". */
const isPlural = (module: string) => /[^SU]S$/.test(module);

function isExpected(data: unknown, { verb, module, answers, answerHolds }: ApiActionSettings) {
  if (answerHolds && !(isRecord(data) && data[answerHolds])) return false;
  const kind = verb === 'GET' ? (answers ?? (isPlural(module) ? 'list' : 'record')) : 'anything';
  return isAnswer[kind](data);
}

/** A refusal is the server's own word, unless it is a web page. One that fails itself may say so with a page. */
const isFromElsewhere = ({ response }: { response?: Reply }) =>
  response !== undefined && response.status < 500 && isWebPage(response.data);

/**
 * Whatever stands between the phone and the server, such as a hotel's network, a firewall or a broken proxy, may answer in
 * its name. Such a reply counts as none, so it is neither stored nor held for valid, and nothing is gone because of it.
 */
export function checkAnswer(result: RequestResult, settings: ApiActionSettings): RequestResult {
  const { response, error } = result;
  const isBelieved = response ? isExpected(response.data, settings) : !isFromElsewhere(error);
  return isBelieved ? result : { error: { message: UNEXPECTED_ANSWER } };
}
