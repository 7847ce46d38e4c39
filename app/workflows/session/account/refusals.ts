import { put } from 'typed-redux-saga';
import type { ApiDone } from '../../../actions/actionTypes';
import { showToast } from '../../../actions/everyday';
import { texts } from '../../../texts/texts';

/** The first field that a refusal complains of, with its first complaint: "phone: This field may not be null." */
export function getErrorMessageFromFailedCallData(body: unknown): string {
  if (typeof body !== 'object' || !body || Array.isArray(body)) return '';
  const [[field, messages] = []] = Object.entries(body);
  return Array.isArray(messages) && messages.length ? `${field}: ${messages[0]}` : '';
}

/** Tells the member why the server refused, as far as the answer tells. */
export function* explainRefusal({ data }: ApiDone) {
  const message = getErrorMessageFromFailedCallData(data);
  if (message) yield* put(showToast(texts.format(texts.error.api, message)));
}
