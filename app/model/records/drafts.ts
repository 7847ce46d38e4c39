import type { DateRange, Id } from './common';

/** What a member writes along with a decision about an application or an invitation. */
export type MessageDraft = { applicationId: Id; assignmentId?: Id; listingId?: Id; message?: string };

/** Stars by subject; the rating page leaves out those not given. */
export type ReviewScores = Partial<
  Record<'organised' | 'reliable' | 'selfSufficient' | 'tidy' | 'petCare', number>
>;

/** An invitation to open dates, or to new private ones that are created when it is sent. */
export type InvitationDraft = {
  profileId?: Id;
  listingId?: Id;
  ownerId?: Id;
  sitterId?: Id;
  assignments?: readonly Id[];
  newAssignment?: DateRange & { isApproximateDates?: boolean };
  /** The private dates that an earlier try has created: other new dates change these. */
  createdAssignment?: Id;
  message?: string;
};
