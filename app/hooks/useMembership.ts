import { getMembershipType } from '../model/membership';
import { selectors } from '../selectors/selectors';
import { useAppSelector } from './useAppSelector';

/** What kind of member holds the phone. */
export const useMembership = () =>
  getMembershipType(useAppSelector(selectors.getAccountCurrentMembershipPlan));
