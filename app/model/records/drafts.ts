import type { DateRange, Id } from './common';

/** The text that a member writes for a decision about an application or an invitation. */
export type MessageDraft = { applicationId: Id; assignmentId?: Id; listingId?: Id; message?: string };

/** Stars by criterion. The rating page leaves out criteria that weren't rated. */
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
  /**
   * The private dates that an earlier attempt has created. The next attempt changes them instead of creating new ones.
   */
  createdAssignment?: Id;
  message?: string;
};
