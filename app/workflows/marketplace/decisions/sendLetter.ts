import { put, select } from 'typed-redux-saga';
import type { ApiAction, ApiDone, AppAction } from '../../../actions/actionTypes';
import { inTime } from '../../../actions/requests/inTime';
import { isRefusal, isSuccess, request } from '../../../actions/requests/request';
import { openFor } from '../../../model/applicationGroups';
import { hasLetter } from '../../../model/conversations';
import type { Application } from '../../../model/records/assignments';
import type { Id, Side } from '../../../model/records/common';
import type { RootState } from '../../../store/types';
import { askThread } from '../loads/threads';
import { sides } from '../sides';

/** The answer to a batch is a list. */
export type Sent = Application | readonly Application[];

interface Letter {
  sits: readonly Id[];
  /** The application or invitation for these dates. */
  to: (sits: readonly Id[]) => ApiAction;
  /** What the two have between them. Whatever isn't answered with a success has been looked for there. */
  held: (state: RootState) => readonly Application[];
  side: Side;
  contactId: Id;
  words?: string;
}

interface Outcome {
  sent?: Sent | null;
  /** An earlier letter, in other words, stands for all the dates. */
  isEarlier?: true;
  /** The answer that it got otherwise, if any came. */
  failure?: ApiDone;
}

/**
 * Once somebody has written since, only the thread can tell whether the letter was this one. If it doesn't come, one that the
 * phone knew before was another: words are rather kept twice than lost.
 */
function* isInThread({ sits, side, contactId, words }: Letter, hadOne: boolean) {
  yield* inTime(() => askThread(side, contactId));
  const thread = yield* select((state) => sides[side].getThread(state, contactId));
  return hasLetter(thread, sits, words) ?? (hadOne ? false : undefined);
}

/** Sends an application or an invitation, for those of its dates that have none. */
export function* sendLetter(letter: Letter) {
  const { sits, to, held } = letter;
  const hadOne = openFor(sits, yield* select(held)) !== null;
  let missing = sits;
  while (true) {
    // The thread may still tell that it has arrived.
    const answer = yield* request<Sent>({ ...to(missing), suppressError: true });
    if (isSuccess(answer)) {
      const isOther = answer.isEarlier && (yield* isInThread(letter, hadOne)) === false;
      return { sent: answer.data ?? null, ...(isOther && { isEarlier: true }) } as Outcome;
    }
    const present = yield* select(held);
    const left = missing.filter((sit) => !openFor([sit], present));
    const isThisOne = left.length ? undefined : yield* isInThread(letter, hadOne);
    if (isThisOne !== undefined)
      return { sent: openFor(sits, present), ...(!isThisOne && { isEarlier: true }) } as Outcome;
    const isPartlySent = isRefusal(answer) && left.length > 0 && left.length < missing.length;
    if (!isPartlySent) return { failure: answer ?? undefined } as Outcome;
    missing = left;
  }
}

interface Draft {
  message?: string;
}

export type ReadDraft = (state: RootState) => Draft | undefined;

/** One that is for other dates by now is another draft. */
export function* isReplaced({ message: _, ...sent }: Draft, read: ReadDraft) {
  const { message, ...held }: Draft = (yield* select(read)) ?? sent;
  return JSON.stringify(held) !== JSON.stringify(sent);
}

/** A draft goes once it has arrived. Gives the words that the member has written in their place since. */
export function* discard(draft: Draft, read: ReadDraft, action: AppAction<object>) {
  if (yield* isReplaced(draft, read)) return undefined;
  const words = (yield* select(read))?.message;
  yield* put(action);
  return words === draft.message ? undefined : words;
}
