/*
 * Defines what a sit's card receives from its parent, and reduces a sit to the ids with which its
 * page is opened.
 */
import type { SitParams } from '../../../model/navigation/params/common';
import type { Assignment } from '../../../model/records/assignments';

export type SitCardProps = {
  sit: Assignment;
  /** The card itself ignores double presses. */
  onItemPress: (sit: SitParams) => void;
  testID?: string;
};

export const sitParamsOf = ({ id, listingId }: Assignment): SitParams => ({
  assignmentId: id,
  listingId: listingId ?? '',
});
