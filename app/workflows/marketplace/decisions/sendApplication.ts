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

/** The reply to a batch is a list. */
export type SentApplications = Application | readonly Application[];

interface SendOptions {
  sits: readonly Id[];
  /** Creates the request for an application or invitation for these sits. */
  createRequest: (sits: readonly Id[]) => ApiAction;
  /**
   * The stored applications between the two members or, for an invitation, the stored invitations. After a rejection or a lost
   * reply, the delivery check has just reloaded them.
   */
  getApplications: (state: RootState) => readonly Application[];
  side: Side;
  contactId: Id;
  text?: string;
}

interface SendResult {
  sent?: SentApplications | null;
  /** All sits already have an application from an earlier attempt, with a different text. */
  hasOtherText?: true;
  /** The DONE of the request that failed. */
  failure?: ApiDone;
}

/**
 * Returns true if the application on the server has this text, and false if it comes from an earlier attempt with
 * another text. Only the conversation shows which. If it doesn't show the application, the result is undefined, unless
 * the phone knew an application before sending (`hadApplication`). Then the result is false, and the text goes into the
 * message box: having it twice is better than losing it.
 */
function* isTextInThread({ sits, side, contactId, text }: SendOptions, hadApplication: boolean) {
  yield* withTimeout(() => reloadThread(side, contactId));
  const thread = yield* select((state) => sides[side].getThread(state, contactId));
  return hasTextArrived(thread, sits, text) ?? (hadApplication ? false : undefined);
}

/**
 * Sends an application or an invitation. If the server rejects it because some of its sits already have one, it is sent
 * again for the others.
 */
export function* sendApplication(options: SendOptions) {
  const { sits, createRequest, getApplications } = options;
  const hadApplication = findOpenApplications(sits, yield* select(getApplications)) !== null;
  let remaining = sits;
  while (true) {
    // Errors are suppressed, because the conversation may still show that the application has arrived.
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

/** Whether the draft is for other sits by now, and therefore a new one. */
export function* isReplaced({ message: _, ...sent }: Draft, getDraft: GetDraft) {
  const { message, ...current }: Draft = (yield* select(getDraft)) ?? sent;
  return JSON.stringify(current) !== JSON.stringify(sent);
}

/**
 * Deletes the draft of an application that has arrived. If the member has changed its text since, returns the new text,
 * because that wasn't sent.
 */
export function* discardDraft(draft: Draft, getDraft: GetDraft, action: AppAction<object>) {
  if (yield* isReplaced(draft, getDraft)) return undefined;
  const text = (yield* select(getDraft))?.message;
  yield* put(action);
  return text === draft.message ? undefined : text;
}
