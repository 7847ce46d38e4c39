import { put, select } from 'typed-redux-saga';
import type { ApiAction, ApiDone, AppAction } from '../../../actions/actionTypes';
import { isRefusal, isSuccess, request } from '../../../actions/requests/request';
import { openFor } from '../../../model/applicationGroups';
import type { Application } from '../../../model/records/assignments';
import type { Id } from '../../../model/records/common';
import type { RootState } from '../../../store/types';

/** The answer to a batch is a list. */
export type Sent = Application | readonly Application[];

interface Letter {
  sits: readonly Id[];
  /** The application or invitation for these dates. */
  to: (sits: readonly Id[]) => ApiAction;
  /** What the two have between them. Whatever isn't answered with a success has been looked for there. */
  held: (state: RootState) => readonly Application[];
}

interface Outcome {
  sent?: Sent | null;
  /** An earlier letter, in other words, stands for all the dates. */
  isEarlier?: true;
  refusal?: ApiDone;
}

/** Sends an application or an invitation, for those of its dates that have none. */
export function* sendLetter({ sits, to, held }: Letter) {
  let missing = sits;
  while (true) {
    const answer = yield* request<Sent>(to(missing));
    if (isSuccess(answer)) return { sent: answer.data } as Outcome;
    const present = yield* select(held);
    const left = missing.filter((sit) => !openFor([sit], present));
    if (!left.length) return { sent: openFor(sits, present), isEarlier: true } as Outcome;
    if (!isRefusal(answer)) return {} as Outcome;
    if (left.length === missing.length) return { refusal: answer } as Outcome;
    missing = left;
  }
}

/** A draft goes once it has arrived. What the member has written since is another one. */
export function* discard(sent: object, read: (state: RootState) => unknown, action: AppAction<object>) {
  if (JSON.stringify(yield* select(read)) === JSON.stringify(sent)) yield* put(action);
}
