import { useMemo } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { actions } from '../../../../actions/actions';
import { useLoadOnce } from '../../../../hooks/useLoad';
import { eventBodyOf } from '../../../../model/conversations';
import { sitsOf } from '../../../../model/messagePreview';
import type { Application } from '../../../../model/records/assignments';
import type { Side } from '../../../../model/records/common';
import type { ApplicationReference, Message } from '../../../../model/records/messages';
import { selectors } from '../../../../selectors/selectors';
import type { RootState } from '../../../../store/types';

/** An application as a message refers to it, with the dates that its sit had when the message was sent. */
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

/** The application of a status message. */
export function entryOf(message: Message) {
  const { application } = eventBodyOf(message);
  return application?.id ? toEntry(application) : undefined;
}

/** The applications of a message of type 'assignment-application' or 'assignment-invitation'. */
export const useEntries = (message: Message) =>
  useMemo(
    () =>
      sitsOf(message.type, eventBodyOf(message))
        .filter(({ id }) => id)
        .map(toEntry),
    [message],
  );

/**
 * The entries whose application passes the test. An application that isn't in the store is tested as an object without
 * fields.
 */
export const useEntriesWhere = (
  side: Side,
  entries: readonly Entry[],
  passes: (application: Partial<Application>) => boolean,
) =>
  useSelector(
    (state: RootState) => entries.filter(({ id }) => passes(getApplication[side](state, id))),
    shallowEqual,
  );

/** Loads the applications of an owner's card: `AssignmentSitterApplication` doesn't load them itself. */
export const useLoadOwnerApplications = (entries: readonly Entry[]) =>
  useLoadOnce(
    entries.map(({ id, assignmentId, listingId }) =>
      actions.app.owner.loadApplication({ data: { id, assignmentId, listingId } }),
    ),
  );
