import type { Id } from '../../model/records/common';

/** The thread with another member; `shadowUpdate` loads it without showing progress. */
export type ThreadAddress = { contactId: Id; shadowUpdate?: boolean };

/** What the address of everything below one of the owner's sits holds. */
export type SitAddress = { assignmentId: Id; listingId: Id };

/** `id` names an application or an invitation. */
export type ApplicationAddress = SitAddress & { id: Id };
