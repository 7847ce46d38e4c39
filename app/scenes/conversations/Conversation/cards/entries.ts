import { useMemo } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { actions } from '../../../../actions/actions';
import { useLoad } from '../../../../hooks/useLoad';
import { eventOf } from '../../../../model/conversations';
import type { Application } from '../../../../model/records/assignments';
import type { Side } from '../../../../model/records/common';
import type { ApplicationReference, Message } from '../../../../model/records/messages';
import { selectors } from '../../../../selectors/selectors';
import type { RootState } from '../../../../store/types';

/** An application as a message names it, with the dates that its sit had then. */
export type Entry = ApplicationReference & { id: string; assignmentId: string; listingId: string };

export const getApplication = {
  owner: selectors.getOwnerApplication,
  sitter: selectors.getSitterApplication,
};

const toEntry = (reference: ApplicationReference): Entry => ({
  ...reference,
  id: String(reference.id),
  assignmentId: String(reference.assignmentId ?? ''),
  listingId: String(reference.listingId ?? ''),
});

/** Of a status message. */
export function entryOf(message: Message) {
  const { application } = eventOf(message);
  return application?.id ? toEntry(application) : undefined;
}

/** Of an application or an invitation. */
export const useEntries = (message: Message) =>
  useMemo(
    () => (eventOf(message).applications ?? []).filter((reference) => reference?.id).map(toEntry),
    [message],
  );

/** Those whose application, as the store holds it, passes the test; one that isn't held has no fields. */
export const useEntriesWhere = (
  side: Side,
  entries: readonly Entry[],
  passes: (application: Partial<Application>) => boolean,
) =>
  useSelector(
    (state: RootState) => entries.filter(({ id }) => passes(getApplication[side](state, id))),
    shallowEqual,
  );

/** The owner's cards load their applications themselves. */
export const useLoadOwnerApplications = (entries: readonly Entry[]) =>
  useLoad(
    entries.map(({ id, assignmentId, listingId }) =>
      actions.app.owner.loadApplication({ data: { id, assignmentId, listingId } }),
    ),
  );
