import { dateAfter, dateBefore, dateSameOrAfter, dateSameOrBefore, today } from './dates';

/** The fields that decide in which phase a sit is today. Both stored sits and those from the server have them. */
interface Sit {
  startDate?: string | null;
  endDate?: string | null;
  isConfirmed?: boolean | null;
  profileId?: string | number | null;
  profile?: { id?: string | number | null } | null;
  isReviewing?: boolean | null;
  isPrivate?: boolean | null;
  isDeleted?: boolean | null;
}
type MaybeSit = Sit | null | undefined;

export const isConfirmedAssignment = (sit: MaybeSit) =>
  Boolean(sit && (sit.isConfirmed || sit.profileId || sit.profile?.id));

export const isDeletedAssignment = (sit: MaybeSit) => Boolean(sit?.isDeleted);

/** Whether the dates still need a sitter. */
export const isVacant = (sit: MaybeSit) => !isConfirmedAssignment(sit) && !isDeletedAssignment(sit);

/** Needs a sitter, and starts tomorrow or later. */
export const isOpenAssignment = (sit: MaybeSit) => isVacant(sit) && dateAfter(sit?.startDate, today());

/** Needs a sitter, and starts today or later. */
export const isOpenOrLastMinuteAssignment = (sit: MaybeSit) =>
  isVacant(sit) && dateSameOrAfter(sit?.startDate, today());

/** Open to everyone: neither paused by the owner nor shown to invited sitters only. */
export const isOpenPublishedAssignment = (sit: MaybeSit) =>
  isOpenOrLastMinuteAssignment(sit) && !sit?.isReviewing && !sit?.isPrivate;

export const isPastAssignment = (sit: MaybeSit) =>
  isConfirmedAssignment(sit) && dateBefore(sit?.endDate, today());

/** Includes the first and the last day. */
export const isCurrentAssignment = (sit: MaybeSit) =>
  isConfirmedAssignment(sit) &&
  dateSameOrBefore(sit?.startDate, today()) &&
  dateSameOrAfter(sit?.endDate, today());

export const isUpcomingAssignment = (sit: MaybeSit) =>
  isConfirmedAssignment(sit) && dateAfter(sit?.startDate, today());
