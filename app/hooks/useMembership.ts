import { getMembershipType } from '../model/membership';
import { selectors } from '../selectors/selectors';
import { useAppSelector } from './useAppSelector';

/** Whether the member is an owner, a sitter or both, and whether their plan is active. */
export const useMembership = () =>
  getMembershipType(useAppSelector(selectors.getAccountCurrentMembershipPlan));
