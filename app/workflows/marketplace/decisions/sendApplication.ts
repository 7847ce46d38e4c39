import { put, select } from 'typed-redux-saga';
import type { ApiAction, ApiDone, AppAction } from '../../../actions/actionTypes';
import { isErrorReply, isSuccess, request } from '../../../actions/requests/request';
import { withTimeout } from '../../../actions/requests/withTimeout';
import { findOpenApplications } from '../../../model/applicationGroups';
import { hasTextArrived } from '../../../model/conversations';
import type { Application } from '../../../model/records/assignments';
import type { Id, Side } from '../../../model/records/common';
import type { RootState } from '../../../store/types';
import { reloadThread } from '../loads/threads';
import { sides } from '../sides';

/** The answer to a batch is a list. */
export type SentApplications = Application | readonly Application[];

interface SendOptions {
  sits: readonly Id[];
  /** The application or invitation for these dates. */
  createRequest: (sits: readonly Id[]) => ApiAction;
  /** What the two have between them. Whatever isn't answered with a success has been looked for there. */
  getApplications: (state: RootState) => readonly Application[];
  side: Side;
  contactId: Id;
  text?: string;
}

interface SendResult {
  sent?: SentApplications | null;
  /** An earlier letter, in other words, stands for all the dates. */
  hasOtherText?: true;
  /** The answer that it got otherwise, if any came. */
  failure?: ApiDone;
}

/**
 * Once somebody has written since, only the thread can tell whether the letter was this one. If it doesn't come, one that the
 * phone knew before was another: words are rather kept twice than lost.
 */
function* isTextInThread({ sits, side, contactId, text }: SendOptions, hadApplication: boolean) {
  yield* withTimeout(() => reloadThread(side, contactId));
  const thread = yield* select((state) => sides[side].getThread(state, contactId));
  return hasTextArrived(thread, sits, text) ?? (hadApplication ? false : undefined);
}

/** Sends an application or an invitation, for those of its dates that have none. */
export function* sendApplication(options: SendOptions) {
  const { sits, createRequest, getApplications } = options;
  const hadApplication = findOpenApplications(sits, yield* select(getApplications)) !== null;
  let remaining = sits;
  while (true) {
    // The thread may still tell that it has arrived.
    const done = yield* request<SentApplications>({ ...createRequest(remaining), suppressError: true });
    if (isSuccess(done)) {
      const isOtherText =
        done.mayBeEarlierChange && (yield* isTextInThread(options, hadApplication)) === false;
      return { sent: done.data ?? null, ...(isOtherText && { hasOtherText: true }) } as SendResult;
    }
    const applications = yield* select(getApplications);
    const unsent = remaining.filter((sit) => !findOpenApplications([sit], applications));
    const isThisText = unsent.length ? undefined : yield* isTextInThread(options, hadApplication);
    if (isThisText !== undefined)
      return {
        sent: findOpenApplications(sits, applications),
        ...(!isThisText && { hasOtherText: true }),
      } as SendResult;
    const isPartlySent = isErrorReply(done) && unsent.length > 0 && unsent.length < remaining.length;
    if (!isPartlySent) return { failure: done ?? undefined } as SendResult;
    remaining = unsent;
  }
}

interface Draft {
  message?: string;
}

export type GetDraft = (state: RootState) => Draft | undefined;

/** One that is for other dates by now is another draft. */
export function* isReplaced({ message: _, ...sent }: Draft, getDraft: GetDraft) {
  const { message, ...current }: Draft = (yield* select(getDraft)) ?? sent;
  return JSON.stringify(current) !== JSON.stringify(sent);
}

/** A draft goes once it has arrived. Gives the words that the member has written in their place since. */
export function* discardDraft(draft: Draft, getDraft: GetDraft, action: AppAction<object>) {
  if (yield* isReplaced(draft, getDraft)) return undefined;
  const text = (yield* select(getDraft))?.message;
  yield* put(action);
  return text === draft.message ? undefined : text;
}
