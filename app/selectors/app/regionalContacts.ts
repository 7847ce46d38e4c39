import { getMembershipType } from '../../model/membership';
import type { RootState } from '../../store/types';
import { getNumbersBasedOnLocation } from '../../texts/regionalContacts';
import { getAccountCurrentMembershipPlan } from '../api/account';
import { getOwnerListings } from '../api/ownerListings';
import { getSitterProfile } from '../api/sitter';
import { createSelector } from '../memoised';

const getPlaceOfMember = (state: RootState) =>
  getMembershipType(getAccountCurrentMembershipPlan(state)).isOwner
    ? getOwnerListings(state)[0]?.location
    : getSitterProfile(state)?.location;

/** The phone numbers for the member's region: that of an owner's first listing, or of a sitter's profile. */
export const getRegionalPhoneNumbers = createSelector([getPlaceOfMember], getNumbersBasedOnLocation);
